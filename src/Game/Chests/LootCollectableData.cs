namespace Kerbstorm;

public class LootCollectableData
{
    public List<LootObject> lootObjects = [];

    public void AddLootObject(LootObject loot) => lootObjects.Add(loot);
}
