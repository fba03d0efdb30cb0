namespace Kerbstorm;

/// <summary>
/// The player's chests: a queue of won ones that wait to be opened, and four slots in which chests open with time. A chest is
/// stored under keys that begin with its place; its cards under keys that begin with its id, so that they need not move with it.
/// </summary>
public static partial class LootProfile
{
    public const string WelcomeChestCarId = "s_72";

    /// <summary>Endings of the keys of one kind of cards. Older versions kept a single card with the chest's place.</summary>
    sealed record CardKeys(string Id, string Count, string OldId, string OldCount);

    static readonly CardKeys carKeys = new(LConstants.LootCarId, LConstants.LootCarCount, "carGiftId", "carGiftAmount");
    static readonly CardKeys boosterKeys = new(LConstants.LootBoosterId, LConstants.LootBoosterCount, "boosterGiftId", "boosterGiftAmount");

    static readonly string[] keysOfAPlace =
    [
        LConstants.LootId, LConstants.ChestType, LConstants.NewLootCoin, LConstants.LootDiamond, LConstants.NoCardAd, LConstants.RewardTypeLoot,
        LConstants.NoDoubleLootWithAd, LConstants.IsLootClaimed, LConstants.ExtraCoin, carKeys.OldId, carKeys.OldCount, boosterKeys.OldId, boosterKeys.OldCount,
    ];

    static LootProfile() => Statics.EmptiedBy(() => OnStarLootCountChanged = null);

    /// <summary>Every chest that is not opened yet, the queue first.</summary>
    public static IEnumerable<LootData> Unopened => GetAllLoots().Concat(UsedSlots.Select(GetStarLootData).OfType<LootData>());

    /// <summary>An unknown name counts as the plainest kind.</summary>
    internal static ChestType KindNamed(string name) => Enum.GetValues<ChestType>().FirstOrDefault(kind => kind.ToString() == name, ChestType.Bronze);

    /// <summary>None when the place has no chest.</summary>
    static LootData? Read(string place)
    {
        var id = Preferences.Text(place + LConstants.LootId);
        if (id == "")
            return null;
        var kind = KindNamed(Preferences.Text(place + LConstants.ChestType));
        return new()
        {
            lootId = id,
            ChestType = kind,
            chestType = kind.ToString(),
            giftCoin = Preferences.Int(place + LConstants.NewLootCoin),
            giftDiamond = Preferences.Int(place + LConstants.LootDiamond),
            extraCoin = Preferences.Int(place + LConstants.ExtraCoin),
            rewardType = Preferences.Text(place + LConstants.RewardTypeLoot),
            noDoubleWithAd = Preferences.Int(place + LConstants.NoDoubleLootWithAd) == 1,
            noCardAd = Preferences.Int(place + LConstants.NoCardAd) == 1,
            IsLootClaimed = Preferences.Int(place + LConstants.IsLootClaimed) == 1,
            lootCollectableCar = ReadCards(place, id, carKeys),
            lootCollectableBooster = ReadCards(place, id, boosterKeys),
        };
    }

    static LootCollectableData ReadCards(string place, string lootId, CardKeys keys)
    {
        var cards = new LootCollectableData();
        for (int j = 0; Preferences.Has(lootId + j + keys.Id); j++)
            cards.AddStored(lootId + j + keys.Id, lootId + j + keys.Count);
        cards.AddStored(place + keys.OldId, place + keys.OldCount);
        return cards;
    }

    /// <summary>What the queue and the slots both keep of a chest.</summary>
    static void Write(string place, LootData chest)
    {
        if (chest.lootId == "")
            chest.lootId = Guid.NewGuid().ToString(); // without one it would never be read again
        Preferences.Set(place + LConstants.LootId, chest.lootId);
        Preferences.Set(place + LConstants.ChestType, chest.ChestType.ToString());
        Preferences.Set(place + LConstants.NewLootCoin, chest.giftCoin);
        Preferences.Set(place + LConstants.LootDiamond, chest.giftDiamond);
        Preferences.Set(place + LConstants.NoCardAd, chest.noCardAd);
        Preferences.Set(place + LConstants.RewardTypeLoot, chest.rewardType);
        Preferences.Set(place + LConstants.NoDoubleLootWithAd, chest.noDoubleWithAd);
        DeleteCards(chest.lootId); // it may have had more of them
        foreach (var (key, value) in CardItems(chest))
            Preferences.SetAny(key, value);
    }

    static IEnumerable<(string Key, object Value)> CardItems(LootData chest)
    {
        foreach (var (cards, keys) in new[] { (chest.lootCollectableCar, carKeys), (chest.lootCollectableBooster, boosterKeys) })
            foreach (var (j, card) in cards.lootObjects.Index())
            {
                yield return (chest.lootId + j + keys.Id, card.collectableId);
                yield return (chest.lootId + j + keys.Count, card.collectAmount);
            }
    }

    /// <summary>The cards stay while another place holds the chest: it may enter the queue before it leaves its slot.</summary>
    static void Clear(string place, string lootId)
    {
        foreach (var key in keysOfAPlace)
            Preferences.Delete(place + key);
        var places = TakenPlaces().Concat(UsedSlots.Select(SlotPlace));
        if (!places.Any(other => Preferences.Text(other + LConstants.LootId) == lootId))
            DeleteCards(lootId);
    }

    static void DeleteCards(string lootId)
    {
        foreach (var keys in new[] { carKeys, boosterKeys })
            for (int j = 0; Preferences.Has(lootId + j + keys.Id); j++)
            {
                Preferences.Delete(lootId + j + keys.Id);
                Preferences.Delete(lootId + j + keys.Count);
            }
    }
}
