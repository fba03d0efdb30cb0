namespace Kerbstorm;

/// <summary>
/// The player's chests: a queue of won ones that wait to be opened, and four slots in which chests open with time.
/// </summary>
public static class LootProfile
{
    static LootProfile() => Statics.EmptiedBy(() => OnStarLootCountChanged = null);

    public static Action? OnStarLootCountChanged { get; set; }
    /// <summary>Chests ever put into a slot. It picks the kind of the next one.</summary>
    public static int GivenStarChestCount { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    // ---- Won chests -------------------------------------------------------------------------------------------

    public static int GetLootCount() => throw new NotImplementedException();
    public static void SetLootCount(int count) => throw new NotImplementedException();
    public static List<LootData> GetAllLoots() => throw new NotImplementedException();
    /// <summary>The one way to give the player a chest.</summary>
    public static void SaveGiftLoot(LootData lootData, bool sendToCloudAllLoots, bool insertMessageFirst, bool openNotifyPopup) => throw new NotImplementedException();
    public static void SaveGiftLootToIndex(LootData lootData, int lootIndex, bool addLast) => throw new NotImplementedException();
    public static void DeleteGiftLootToIndex(LootData lootData, int lootIndex) => throw new NotImplementedException();
    public static void SecureSaveLoot(LootData lootData) => throw new NotImplementedException();
    public static void RemoveLoot(LootData lootData, int nextLootIndex) => throw new NotImplementedException();
    public static void DeleteLoot(LootData? lootData) => throw new NotImplementedException();
    public static string GetLootSaveString(List<LootData> loots) => throw new NotImplementedException();

    // ---- Slots ------------------------------------------------------------------------------------------------

    public static List<StarLoot> GetAllStarLoot() => throw new NotImplementedException();
    public static LootData? GetStarLootData(int indexOfStarLoot) => throw new NotImplementedException();
    public static void SetStarLootData(int indexStarLoot, LootData lootData) => throw new NotImplementedException();
    public static void DeleteStarLootData(int indexstarLoot, LootData lootData) => throw new NotImplementedException();
    public static void AddStarLoot(int leagueLevel) => throw new NotImplementedException();
    public static void AddTutorialStarLoot() => throw new NotImplementedException();
    public static void AddWelcomeChest() => throw new NotImplementedException();
    public static void RemoveStarLoot(int index) => throw new NotImplementedException();
    public static void ChangeStarLootDate(int index, DateTime lootTime) => throw new NotImplementedException();
    public static void AddStarLootDate(int index, DateTime dateNow) => throw new NotImplementedException();
    public static string GetZippedStarLoots() => throw new NotImplementedException();
}
