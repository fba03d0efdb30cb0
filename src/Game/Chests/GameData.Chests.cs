namespace Kerbstorm;

/// <summary>What is in a chest.</summary>
static partial class GameData
{
    public static LootData GetCertainChestData(int level, ChestType chestType) => throw new NotImplementedException();
    public static LootData GetStarChestData(int level) => throw new NotImplementedException();
    public static LootData GetWelomeLootData() => throw new NotImplementedException();
    public static LootData GetTutorialLootData() => throw new NotImplementedException();
    public static LootData GetLootJustWithCoin() => throw new NotImplementedException();

    public static ChestContentData GetChestContentData(int level, ChestType chestType) => Table<ChestContent>("Balance/ChestContents/ChestContent").GetChestContent(level, chestType);
    public static ChestType GetChestTypeCycleValue(int cylcleNumber) => Table<ChestCyle>("Balance/ChestContents/ChestCyle").GetChestType(cylcleNumber);
    public static int GetLootCoin(int playerCoin) => CoinRates.GetLootCoinAmount(playerCoin);
}
