namespace Kerbstorm;

/// <summary>What the player has of the catalogue.</summary>
static partial class GameData
{
    /// <summary>New records on every read.</summary>
    public static List<PlayerCarData> AllPlayerCarData => throw new NotImplementedException();
    public static List<PlayerBoosterData> AllPlayerAbilityDatas => throw new NotImplementedException();

    public static List<LootObject> GetEndGameResultRewards() => [];
    public static LootObject GetTutorialCarLootObject() => new(AllPlayerCarData.Find(car => car.isCollected)?.carId ?? "s_1", 1);
}
