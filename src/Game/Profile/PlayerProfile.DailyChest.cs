namespace Kerbstorm;

/// <summary>A daily chest that waits to be claimed.</summary>
public static partial class PlayerProfile
{
    const string DailyWaits = "is_daily_loot_have_player", DailyId = "DailyLootId";
    const string DailyCoins = "DailyLootDataCoin", DailyNoDouble = "DailyLootNoDoubleWithAd";
    const string DailyBooster = "DailyLootBoosterId", DailyBoosterCards = "DailyLootBoosterCollectedAmount";
    const string DailyCar = "DailyLootCarId", DailyCarCards = "DailyLootCarCollectedAmount";

    public static bool IsDailyLootHave { get => IsOne(DailyWaits); set => Preferences.Set(DailyWaits, value); }

    public static void SaveDailyLootData(LootData lootData)
    {
        IsDailyLootHave = true;
        SaveSystem.SetString(DailyId, lootData.lootId);
        SaveCards(lootData.lootCollectableBooster, lootData.lootId, DailyBooster, DailyBoosterCards);
        SaveCards(lootData.lootCollectableCar, lootData.lootId, DailyCar, DailyCarCards);
        SaveSystem.SetInt(DailyCoins, lootData.giftCoin);
        Set(DailyNoDouble, lootData.noDoubleWithAd);
    }

    public static LootData? GetSaveDailyLootData()
    {
        if (!IsDailyLootHave)
            return null;
        var id = Preferences.Text(DailyId);
        return new()
        {
            lootId = id,
            giftCoin = Preferences.Int(DailyCoins),
            noDoubleWithAd = IsOne(DailyNoDouble),
            lootCollectableBooster = ReadCards(id, DailyBooster, DailyBoosterCards),
            lootCollectableCar = ReadCards(id, DailyCar, DailyCarCards),
        };
    }

    public static void DeleteDailyLoot()
    {
        IsDailyLootHave = false;
        var id = Preferences.Text(DailyId);
        DeleteCards(id, DailyBooster, DailyBoosterCards);
        DeleteCards(id, DailyCar, DailyCarCards);
        foreach (var key in new[] { DailyId, DailyCoins, DailyNoDouble })
            SaveSystem.DeleteKey(key);
    }

    static void SaveCards(LootCollectableData cards, string lootId, string idKey, string countKey)
    {
        foreach (var (j, card) in cards.lootObjects.Index())
        {
            SaveSystem.SetString($"{lootId}_{j}_{idKey}", card.collectableId);
            SaveSystem.SetInt($"{lootId}_{j}_{countKey}", card.collectAmount);
        }
    }

    static LootCollectableData ReadCards(string lootId, string idKey, string countKey)
    {
        var cards = new LootCollectableData();
        for (int j = 0; Preferences.Has($"{lootId}_{j}_{idKey}"); j++)
            cards.AddStored($"{lootId}_{j}_{idKey}", $"{lootId}_{j}_{countKey}");
        cards.AddStored(idKey, countKey); // an older version kept a single card
        return cards;
    }

    static void DeleteCards(string lootId, string idKey, string countKey)
    {
        for (int j = 0; Preferences.Has($"{lootId}_{j}_{idKey}"); j++)
        {
            SaveSystem.DeleteKey($"{lootId}_{j}_{idKey}");
            SaveSystem.DeleteKey($"{lootId}_{j}_{countKey}");
        }
        if (Preferences.Has(idKey))
            SaveSystem.DeleteKey(idKey);
        if (Preferences.Has(countKey))
            SaveSystem.DeleteKey(countKey);
    }
}
