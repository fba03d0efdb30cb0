namespace Kerbstorm;

/// <summary>The race that the player looked at and left: coming back to that league offers the same opponents again.</summary>
public static partial class PlayerProfile
{
    const string OpponentName = "OpponentName", OpponentFlag = "OpponentFlagName", OpponentTrophy = "OpponentTrophy";
    const int MostKeptOpponents = 6, MostKeptBoosters = 3, UsualOpponentTrophies = 50;

    public static bool IsLastBetLeft(string regimeId, string leagueName) => IsOne(StakeKey(regimeId, leagueName, C.IsPlayerLeftBetSelect));
    public static void SetLastBetLeft(string regimeId, string leaguName, bool state) =>
        Preferences.Set(StakeKey(regimeId, leaguName, C.IsPlayerLeftBetSelect), state);

    /// <summary>The car that the player had chosen then.</summary>
    public static string? LastSelectedCarLeftedBet(string regimeId, string leagueName) =>
        TextOrNone(StakeKey(regimeId, leagueName, C.LastSelectedCarLeftedBet));

    public static void SetSelectedCarLeftedBet(string regimeId, string leagueName, string carId) =>
        Preferences.Set(StakeKey(regimeId, leagueName, C.LastSelectedCarLeftedBet), carId);

    public static List<Racer> GetOpponentFromLeftedBet(string regimeId, string leagueName) =>
    [
        .. Enumerable.Range(0, MostKeptOpponents).Select(index => new KeptOpponent(regimeId, leagueName, index))
            .Where(opponent => opponent.Exists).Select(opponent => opponent.Read()),
    ];

    public static void SetOpponentFromLeftedBet(string regimeId, string leaguName, List<Racer> racers)
    {
        for (int index = 0; index < Math.Max(MostKeptOpponents, racers.Count); index++)
        {
            var opponent = new KeptOpponent(regimeId, leaguName, index);
            opponent.Delete();
            if (index < racers.Count)
                opponent.Write(racers[index]);
        }
    }

    static string StakeKey(string regimeId, string leagueName, string what) => $"{regimeId}{leagueName}_{what}";

    /// <summary>The place of one opponent in the store.</summary>
    sealed class KeptOpponent(string regimeId, string leagueName, int index)
    {
        public bool Exists => Preferences.Has(Key(C.LeftOpponentCarFromBet));

        public Racer Read()
        {
            var racer = new Racer
            {
                racerCar = new() { racerCarId = Preferences.Text(Key(C.LeftOpponentCarFromBet)), carLevel = Preferences.Int(Key(C.LeftedOpponentCarLevel)) },
            };
            if (TextOrNone(Key(C.LeftedOppenentCarProfile)) is { } profile)
            {
                racer.opponentProfile = profile;
                racer.leaderboardRacerInfo = new(TextOrNone(Key(OpponentName)) ?? Dice.Pick(B.GameSettings.BotNames),
                    TextOrNone(Key(OpponentFlag)) ?? GameData.GetRandomFlagName(), Preferences.Int(Key(OpponentTrophy), UsualOpponentTrophies));
            }
            for (int j = 0; racer.AbilityDatas.Count < MostKeptBoosters && TextOrNone(BoosterKey(j)) is { } id; j++)
            {
                if (GameData.FindBooster(id)?.GetAbilitySaveData() is not { } booster)
                    continue;
                racer.AbilityDatas.Add(booster.AtLevel(Preferences.Int(BoosterLevelKey(j))));
            }
            return racer;
        }

        public void Write(Racer racer)
        {
            Preferences.Set(Key(C.LeftOpponentCarFromBet), racer.racerCar.racerCarId);
            Preferences.Set(Key(C.LeftedOpponentCarLevel), racer.racerCar.carLevel);
            Preferences.Set(Key(C.LeftedOppenentCarProfile), racer.opponentProfile);
            Preferences.Set(Key(OpponentName), racer.leaderboardRacerInfo.racerName);
            Preferences.Set(Key(OpponentFlag), racer.leaderboardRacerInfo.flag);
            Preferences.Set(Key(OpponentTrophy), racer.leaderboardRacerInfo.trophy);
            foreach (var (j, booster) in racer.AbilityDatas.Index())
            {
                Preferences.Set(BoosterKey(j), booster.boosterID);
                Preferences.Set(BoosterLevelKey(j), booster.boosterLevel);
            }
        }

        public void Delete()
        {
            string[] facts = [C.LeftOpponentCarFromBet, C.LeftedOpponentCarLevel, C.LeftedOppenentCarProfile, OpponentName, OpponentFlag, OpponentTrophy];
            foreach (var what in facts)
                Preferences.Delete(Key(what));
            for (int j = 0; Preferences.Has(BoosterKey(j)); j++)
            {
                Preferences.Delete(BoosterKey(j));
                Preferences.Delete(BoosterLevelKey(j));
            }
        }

        string Key(string what) => $"{StakeKey(regimeId, leagueName, what)}_{index}";
        string BoosterKey(int j) => $"{Key(C.LeftedOpponentCarBooster)}_{j}";
        string BoosterLevelKey(int j) => $"{Key(C.LeftedOpponentCarBoosterLevel)}_{j}";
    }
}
