namespace Tools;

/// <summary>What the days of a career bring. Its lists have an entry a day, and its properties are fields of <c>--json</c>.</summary>
sealed class Diary(Trail trail)
{
    readonly HashSet<string> met = [];
    bool isAsked;

    /// <summary>In hand each evening.</summary>
    public List<int> CoinsByDay { get; } = [];
    public List<int> CoinsEarnedByDay { get; } = [];
    public List<int> UpgradesByDay { get; } = [];
    /// <summary>Cars, boosters, liveries, leagues, bosses and layouts of tracks that were never met before.</summary>
    public List<int> NewThingsByDay { get; } = [];
    public SortedDictionary<string, int> CoinsFrom { get; } = [];
    public int? DayOfLastBoss { get; private set; }
    public int EveningsWithFullSlots { get; private set; }
    public int Departures { get; private set; }
    /// <summary>A question told the player then that the race would bring no stars.</summary>
    public int DeparturesWithQuestion { get; private set; }
    public int DeparturesShortOfFee { get; private set; }

    public void BeginDay()
    {
        CoinsEarnedByDay.Add(0);
        NewThingsByDay.Add(0);
    }

    public void Note(Due due)
    {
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
    }

    public void WatchScreen()
    {
        bool wasAsked = isAsked;
        isAsked = GameController.InMainMenuScene && Scenes.Find<YouFillLootsPop>() != null;
        if (isAsked && !wasAsked)
            DeparturesWithQuestion++;
    }

    public void Look()
    {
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

    /// <param name="upgrades">Of all days.</param>
    public void EndDay(int day, int upgrades)
    {
        CoinsByDay.Add(PlayerProfile.Coin);
        UpgradesByDay.Add(upgrades - UpgradesByDay.Sum());
        if (LootProfile.GetAllStarLoot().Count >= LootProfile.SlotCount)
            EveningsWithFullSlots++;
        if (Progress.BeatenBosses.Count == GameData.GetLeagues().BossLeagues.Count)
            DayOfLastBoss ??= day;
    }

    void Meet(string thing)
    {
        if (!met.Add(thing))
            return;
        trail.Note($"(new: {thing})");
        NewThingsByDay[^1]++;
    }
}
