namespace Kerbstorm;

/// <summary>What each kind of chest holds at each level.</summary>
public class ChestContent : Asset
{
    public List<ChestContentData> ChestContents = [];

    /// <summary>The row of that level, else the last one of that kind.</summary>
    public ChestContentData GetChestContent(int level, ChestType type) =>
        ChestContents.Find(row => row.level == level && row.chestContentType == type)
        ?? ChestContents.FindLast(row => row.chestContentType == type)
        ?? throw new InvalidOperationException($"{Name} has no {type} chest.");
}
