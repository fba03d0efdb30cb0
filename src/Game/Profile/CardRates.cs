namespace Kerbstorm;

/// <summary>
/// Newer tables may ask for more cards. So the store tells by which ones the player's cards were counted last: nobody has
/// fewer than the level reached costs now, and whoever could upgrade still can.
/// </summary>
public static class CardRates
{
    public const string Key = "CardRates";

    /// <summary>Those of the first versions, which stored none and had no purse.</summary>
    const string First = "2 3 5 8 13 20 30 44 62 84 110 1,2 3 6 10 16 24 35 50 70 1,2 4 7 12 20 30 45 1,2 4 8 14 24 1,3 6 12 24 40";

    /// <summary>For each level, a row for each rarity of cars and the last for boosters.</summary>
    static int[][] Current =>
    [
        .. Enum.GetValues<CarRarity>().Select(rarity =>
            Row(GameData.GetMaximumUpgradableLevelOfCar(rarity), level => GameData.CarCardCollectableLevelAtThisLevel(level, rarity))),
        Row(GameData.MaximumLevelOfBoosterCard - 1, GameData.GetNeededCollectionAmountForThisLevelOfBooster),
    ];

    public static void Follow()
    {
        var cars = GameData.AllPlayerCarData.FindAll(car => car.isCollected);
        var boosters = GameData.AllPlayerAbilityDatas.FindAll(booster => booster.isCollected);
        bool isAnyShort = cars.Exists(car => car.CollectedAmountAtThisLevel < 0)
            || boosters.Exists(booster => booster.CollectedAmountOfCardAtThisLevel < 0);
        var now = Current;
        string written = string.Join(',', now.Select(row => string.Join(' ', row)));
        bool isOfFirst = isAnyShort || !Preferences.Has(Purse.Key); // short of cards, it was opened by a later version meanwhile
        var before = Read(Preferences.Text(Key, isOfFirst ? First : written));

        foreach (var car in cars)
            if (Missing(car.carCollectedAmount, car.carLevel, (int)car.CarRarity) is > 0 and var count)
                Handout.Cards(car, count);
        foreach (var booster in boosters)
            if (Missing(booster.abilityCollected, booster.boosterLevel, now.Length - 1) is > 0 and var count)
                Handout.Cards(booster, count);
        if (Preferences.Text(Key) != written)
            SaveSystem.SetString(Key, written);

        int Missing(int cards, int level, int row)
        {
            bool hadEnough = before.ElementAtOrDefault(row) is { } rates && cards >= rates.Take(level).Sum();
            return now[row].Take(hadEnough ? level : level - 1).Sum() - cards;
        }
    }

    static int[] Row(int levels, Func<int, int> cardsAt) => [.. Enumerable.Range(1, levels).Select(cardsAt)];

    static int[][] Read(string written) =>
        [.. written.Split(',').Select(row => row.Split(' ').Select(cards => int.TryParse(cards, out int count) ? count : 0).ToArray())];
}
