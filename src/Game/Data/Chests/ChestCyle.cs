namespace Kerbstorm;

/// <summary>The order in which star chests come, again and again.</summary>
public class ChestCyle : Asset
{
    public List<ChestType> ChestCyles = [];

    public ChestType GetChestType(int index) => ChestCyles[index % ChestCyles.Count];
}
