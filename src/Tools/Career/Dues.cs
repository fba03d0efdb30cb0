namespace Tools;

/// <summary>
/// Sees from the store and the screen what the player has done, and works out what that costs or brings. It asks none of
/// the code that pays. It outlives every restart, so nothing is due twice, whatever the game forgets.
/// </summary>
sealed partial class Dues
{
    public const string Tournaments = "tournaments";
    const int StarsOfAChest = 3, InstantBoostersOfWelcome = 3;
    const string Breaks = "breaks";

    readonly HashSet<string> settled = [];
    readonly Dictionary<string, int> highest = [];
    Dictionary<string, LootData> chests = [];
    int starChests, usedSlots, coinsBefore;

    /// <summary>Something was offered against the rules, or withheld.</summary>
    public string? Objection { get; private set; }

    /// <summary>Every chest that the player has ever had, by kind.</summary>
    public Goods ChestsSeen { get; } = [];

    public List<Due> SinceLastLook()
    {
        List<Due> news =
        [
            .. From("leagues", OfRaces()),
            .. From("prices", OfUpgrades()),
            .. From("prices", OfLiveries()),
            .. From("chests", OfOpenedChests()),
            .. From("chests", OfCounters()),
            .. From("welcome", OfWelcomes()),
            .. From("missions", OfMissions()),
            .. From("timed gifts", OfTimedGifts()),
            .. From("wheel", OfWheel()),
            .. From("road", OfRoad()),
            .. From(Tournaments, OfTournament()),
            .. From("packs", OfPacks()),
            .. From("VIP", OfVip()),
        ];
        coinsBefore = PlayerProfile.Coin;
        return news;
    }

    /// <summary>Some of them name a source of their own.</summary>
    static IEnumerable<Due> From(string source, IEnumerable<Due> dues) => dues.Select(due => due with { Source = due.Source ?? source });

    bool IsNew(string reason) => settled.Add(reason);

    /// <summary>The numbers that a count has reached for the first time.</summary>
    IEnumerable<int> NewSteps(string what, int count)
    {
        int before = highest.GetValueOrDefault(what, count);
        highest[what] = Math.Max(before, count);
        return Enumerable.Range(before + 1, highest[what] - before);
    }

    IEnumerable<Due> OfUpgrades()
    {
        foreach (var car in GameData.AllPlayerCarData.Where(car => car.isCollected))
            foreach (int level in NewSteps(car.carId, car.CarLevelView))
                yield return new($"level {level} of {car.carId}", Goods.Coins, -GameData.GetCarUpgradCoin(level - 1));
        foreach (var booster in GameData.AllPlayerAbilityDatas.Where(booster => booster.isCollected))
            foreach (int level in NewSteps(booster.boosterID, booster.boosterLevel))
                yield return new($"level {level} of {booster.boosterID}", Goods.Coins, -GameData.GetBoosterUpgradeCoin(level - 1));
    }

    IEnumerable<Due> OfLiveries() => Progress.ExtraLiveries
        .Select(livery => new Due($"{livery.Skin.skinId} of {livery.CarId}", Goods.Diamonds, -livery.Skin.DiamondAmount))
        .Where(due => IsNew(due.Reason));

    IEnumerable<Due> OfOpenedChests()
    {
        var before = chests;
        chests = [];
        foreach (var chest in LootProfile.Unopened)
        {
            string name = $"{chest.ChestType} chest {chest.lootId}";
            if (!chests.TryAdd(name, chest))
                Objection = $"The {name} is in two places.";
            else if (IsNew(name))
                ChestsSeen.With(Goods.ChestsOf(chest.ChestType), 1);
            else if (!before.ContainsKey(name))
                Objection = $"The {name} was opened, and is there again.";
        }
        return before.Where(chest => !chests.ContainsKey(chest.Key)).Select(chest => new Due($"a {chest.Value.ChestType} chest", Goods.In(chest.Value)));
    }

    /// <summary>The chests for stars, races, keys and levels.</summary>
    IEnumerable<Due> OfCounters()
    {
        foreach (int count in NewSteps("stars", PlayerProfile.Star / StarsOfAChest))
            if (usedSlots++ < LootProfile.SlotCount)
                yield return Chest($"star {count * StarsOfAChest}", GameData.GetChestTypeCycleValue(starChests++));
        starChests = LootProfile.GivenStarChestCount;
        usedSlots = LootProfile.GetAllStarLoot().Count;
        foreach (int count in NewSteps("races", PlayerProfile.CompletedRace / RaceChest.RacesOfAChest))
            yield return Chest($"race {count * RaceChest.RacesOfAChest}", ChestType.RaceChest);
        foreach (int count in NewSteps("keys", MissionProfile.MissionGivedRewardCount))
            yield return Chest($"full key bar {count}", ChestType.KeyChest);
        foreach (int level in NewSteps("level", Math.Clamp(Progress.Level, 1, GameData.MaxRegimeLevel)))
            yield return Chest($"level {level}", ChestType.Bronze);
    }

    IEnumerable<Due> OfWelcomes()
    {
        const string ToGame = "the welcome", ToInstantBoosters = "the first instant boosters";
        if (ChestsSeen.ContainsKey(Goods.ChestsOf(ChestType.WelcomeChest)) && IsNew(ToGame))
            yield return Chest(ToGame, ChestType.WelcomeChest);
        if (PlayerProfile.InstantWelcome && IsNew(ToInstantBoosters))
            yield return new(ToInstantBoosters, Goods.InstantBoosters, InstantBoostersOfWelcome);
    }

    static Due Chest(string reason, ChestType kind) => new(reason, Goods.ChestsOf(kind), 1);
}
