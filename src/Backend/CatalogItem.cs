namespace Backend;

/// <param name="CustomData">What the shop makes its pack of, as JSON.</param>
public sealed record CatalogItem(string ItemId, string CustomData);
