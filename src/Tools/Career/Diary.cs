namespace Tools;

/// <summary>What the days of a career bring. Lists by day have an entry for each, and all properties are fields of <c>--json</c>.</summary>
sealed class Diary(Trail trail)
{
    const int LooksToNextBreak = 3; // one is always loading at first

    readonly HashSet<string> met = [];
    int looksWithoutBreak;

    /// <summary>In hand each evening.</summary>
    public List<int> CoinsByDay { get; } = [];
    public List<int> CoinsEarnedByDay { get; } = [];
    public List<int> UpgradesByDay { get; } = [];
    /// <summary>Cars, boosters, liveries, leagues, bosses and layouts of tracks that were never met before.</summary>
    public List<int> NewThingsByDay { get; } = [];
    public List<int> QuestionsByDay { get; } = [];
    public SortedDictionary<string, int> CoinsFrom { get; } = [];
    public int? DayOfLastBoss { get; private set; }
    public int EveningsWithFullSlots { get; private set; }
    public int Departures { get; private set; }
    public int DeparturesShortOfFee { get; private set; }
    /// <summary>On which no further sponsor break was ready.</summary>
    public SortedSet<int> DaysWithoutSponsors { get; } = [];
    /// <summary>For a car that no open league admits.</summary>
    public SortedSet<string> ImpossibleMissions { get; } = [];
    public List<string> Tournaments { get; } = [];
    /// <summary>On the board of earned coins.</summary>
    public List<int?> PlaceInCoinsByDay { get; } = [];

    int Day => CoinsEarnedByDay.Count;

    public void BeginDay()
    {
        CoinsEarnedByDay.Add(0);
        NewThingsByDay.Add(0);
    }

    public void Note(Due due)
    {
        if (due.Source == Dues.Tournaments)
            Tournaments.Add($"day {Day}, {due}");
        int coins = due.Goods.GetValueOrDefault(Goods.Coins);
        if (coins <= 0)
            return;
        CoinsEarnedByDay[^1] += coins;
        CoinsFrom[due.Source!] = CoinsFrom.GetValueOrDefault(due.Source!) + coins;
    }

    public void NoteDeparture(bool isShortOfFee)
    {
        Departures++;
        DeparturesShortOfFee += isShortOfFee ? 1 : 0;
        foreach (var mission in MissionProfile.GetAllCurrentMissions().Where(Progress.IsImpossible))
            ImpossibleMissions.Add($"{mission.MissionType} {mission.carId}, day {Day}");
    }

    public void Look()
    {
        LookForSponsors();
        foreach (var car in GameData.AllPlayerCarData.Where(car => car.isCollected))
            Meet(car.carId);
        foreach (var booster in GameData.AllPlayerAbilityDatas.Where(booster => booster.isCollected))
            Meet(booster.boosterID);
        foreach (var (carId, skin) in Progress.ExtraLiveries)
            Meet($"{skin.skinId} of {carId}");
        if (!GameController.InGameScene || RaceSettings.selectedLootInfo.CurrentTrack is not { key: var track })
            return;
        var race = GameController.Instance;
        Meet(RaceSettings.selectedLeague.leagueId);
        Meet($"{track.m_TrackName} {Array.IndexOf(race.trackTypes, race.Layout)}");
    }

    /// <summary>The counts are those of all days.</summary>
    public void EndDay(int upgrades, int questions)
    {
        CoinsByDay.Add(PlayerProfile.Coin);
        UpgradesByDay.Add(upgrades - UpgradesByDay.Sum());
        QuestionsByDay.Add(questions - QuestionsByDay.Sum());
        PlaceInCoinsByDay.Add(LeaderBoardController.NearestCoinLeaderBoardEntris
            .FirstOrDefault(entry => entry.PlayerId == PlayFabLoginController.UniqePlayfabId)?.Position + 1);
        if (LootProfile.GetAllStarLoot().Count >= LootProfile.SlotCount)
            EveningsWithFullSlots++;
        if (Progress.BeatenBosses.Count == GameData.GetLeagues().BossLeagues.Count)
            DayOfLastBoss ??= Day;
    }

    void LookForSponsors()
    {
        bool isEmpty = GameController.InMainMenuScene && !AdvertisementController.inAd && !AdvertisementController.IsRewardedVideoAvailable();
        looksWithoutBreak = isEmpty ? looksWithoutBreak + 1 : 0;
        if (looksWithoutBreak >= LooksToNextBreak)
            DaysWithoutSponsors.Add(Day);
    }

    void Meet(string thing)
    {
        if (!met.Add(thing))
            return;
        trail.Note($"(new: {thing})");
        NewThingsByDay[^1]++;
    }
}
