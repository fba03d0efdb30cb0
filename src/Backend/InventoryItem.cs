namespace Backend;

public sealed record InventoryItem(string ItemId, string InstanceId, int RemainingUses);
