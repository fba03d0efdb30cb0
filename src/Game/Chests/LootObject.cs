namespace Kerbstorm;

/// <summary>Cards of one car or booster.</summary>
public class LootObject
{
    public string collectableId = "";
    public int collectAmount;

    public LootObject() { }

    public LootObject(string id, int amount)
    {
        collectableId = id;
        collectAmount = amount;
    }
}
