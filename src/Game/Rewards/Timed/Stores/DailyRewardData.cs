namespace Kerbstorm;

/// <summary>One slot of a timed reward.</summary>
public class DailyRewardData
{
    public int coin;
    /// <summary>Only the first is given.</summary>
    public List<SeriazablePair<ChestType, int>> chests = [];
    public int diamond;
    public string openedTime = "-";
    public bool gived;
    /// <summary>When it can be taken.</summary>
    public string startTime = "-";

    public string GetRewardTypeText() => coin > 0 ? "Coins" : diamond > 0 ? "Diamonds" : chests.Count > 0 ? $"{chests[0].key} Chest" : "Null";
}
