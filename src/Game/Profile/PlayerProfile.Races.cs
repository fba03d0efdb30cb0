namespace Kerbstorm;

/// <summary>Whole races in the store: the summary of a finished one, and the one that was last set up for a test.</summary>
public static partial class PlayerProfile
{
    const string LootsLeft = "LOOTSOPENED", Present = "YES";
    const string TestSetup = "RaceSetup", TestRegime = "TESTREGIMENAME", TestTrack = "TESTTRACKNAME";
    const string TestLaps = "TESTLAPCOUNT", TestRacers = "TESTRACERCOUNT";
    const string TestCar = "TESTRACERCAR", TestPole = "TESTPOLLPOSITON", TestHasBoosters = "TESTABLILITCAR";

    /// <param name="regimeRaceInfoLoot">Begins all its keys.</param>
    public static void SaveSummaryRaceInfo(string regimeRaceInfoLoot, SummaryRaceInfo raceInfo)
    {
        var race = regimeRaceInfoLoot;
        SaveSystem.SetString($"{race}RACERCARID", raceInfo.playerCarId);
        SaveSystem.SetString($"{race}PLAYERNAME", raceInfo.playerName);
        SaveSystem.SetString($"{race}PLAYERFLAG", raceInfo.playerFlagName);
        SaveSystem.SetInt($"{race}PLAYERPOLL", raceInfo.playerPollPosition);
        SaveSystem.SetFloat($"{race}PLAYERCARCONFIG", raceInfo.raceCarTorque);
        SaveSystem.SetInt($"{race}LAPCOUNT", raceInfo.lapCount);
        SaveSystem.SetString($"{race}TRACK", raceInfo.trackName);
        SaveSystem.SetInt($"{race}RACERCOUNT", raceInfo.racerCount);
        SaveSystem.SetInt($"{race}RACELOOTCOIN", raceInfo.lootCoin);
        Set($"{race}LOOTOPENED", raceInfo.lootOpened);
        for (int k = 0; k < raceInfo.racerCount - 1; k++)
        {
            SaveSystem.SetString($"{race}OPPONENTID{k}", raceInfo.opponentCarId[k]);
            SaveSystem.SetString($"{race}OPPONENTNAME{k}", raceInfo.opponentRacerName[k]);
            SaveSystem.SetString($"{race}OPPONENTFLAG{k}", raceInfo.opponentFlagName[k]);
            SaveSystem.SetInt($"{race}OPPONENTPOLL{k}", raceInfo.opponentPoolPosition[k]);
            SaveSystem.SetFloat($"{race}OPPONENTCM{k}", raceInfo.opponentsCarConfig[k]);
        }
    }

    public static void SaveAsRegimeLootsLeft(string regimeName) => SaveSystem.SetString(regimeName + LootsLeft, Present);
    public static bool IsRegimeLootLeft(string regimeName) => Preferences.Has(regimeName + LootsLeft);
    public static void DeleteSummaryRaceInfos(string regimeName) => SaveSystem.DeleteKey(regimeName + LootsLeft);

    public static void RaceSetupDataAdd(RaceTestSetupData raceTestSetupData)
    {
        Preferences.Set(TestSetup, Present);
        Preferences.Set(TestRegime, raceTestSetupData.regimeName);
        Preferences.Set(TestTrack, raceTestSetupData.trackName);
        Preferences.Set(TestLaps, raceTestSetupData.lapCount);
        Preferences.Set(TestRacers, raceTestSetupData.racerCount);
        foreach (var (i, carId) in raceTestSetupData.carIds.Index())
        {
            Preferences.Set(TestCar + i, carId);
            Preferences.Set(TestPole + i, raceTestSetupData.pollPositions[i]);
            Preferences.Set(TestHasBoosters + i, raceTestSetupData.abilityState[i]);
        }
    }

    public static RaceTestSetupData? GetRaceSetupData()
    {
        if (!Preferences.Has(TestSetup))
            return null;
        var racers = Enumerable.Range(0, Preferences.Int(TestRacers));
        return new()
        {
            regimeName = Preferences.Text(TestRegime),
            trackName = Preferences.Text(TestTrack),
            lapCount = Preferences.Int(TestLaps),
            racerCount = Preferences.Int(TestRacers),
            carIds = [.. racers.Select(i => Preferences.Text(TestCar + i))],
            pollPositions = [.. racers.Select(i => Preferences.Int(TestPole + i))],
            abilityState = [.. racers.Select(i => IsOne(TestHasBoosters + i))],
        };
    }
}
