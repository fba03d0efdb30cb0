namespace Kerbstorm;

/// <summary>Keys under which chests are stored.</summary>
public static class LConstants
{
    public const string LootAllCloudKey = "*L";
    public const string LootCount = "LootCount";
    public const string LootId = "LootId";
    public const string NewLootCoin = "NewLootCoin";
    public const string LootCarId = "carCardId";
    public const string LootCarCount = "carCardCount";
    public const string LootBoosterId = "boosterCardId";
    public const string LootBoosterCount = "boosterCardCount";
    public const string NoDoubleLootWithAd = "noDoubleLootWithAd";
    public const string LootDiamond = "lootDiamond";
    public const string IsLootClaimed = "IsLootClaimed";
    public const string ExtraCoin = "ExtraCoin";
    public const string ChestType = "ChestType";
    public const string NoCardAd = "NoCardAd";
    public const string RewardTypeLoot = "RewardTypeLoot";
}
