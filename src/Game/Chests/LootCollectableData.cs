namespace Kerbstorm;

public class LootCollectableData
{
    public List<LootObject> lootObjects = [];

    public void AddLootObject(LootObject loot) => lootObjects.Add(loot);

    /// <summary>The cards that the store holds under these two keys, if it has both.</summary>
    internal void AddStored(string idKey, string countKey)
    {
        if (Preferences.Has(idKey) && Preferences.Has(countKey))
            AddLootObject(new(Preferences.Text(idKey), Preferences.Int(countKey)));
    }
}
