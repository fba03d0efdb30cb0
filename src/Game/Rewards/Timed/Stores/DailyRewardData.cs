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

    public string GetRewardTypeText() => this switch
    {
        { coin: > 0 } => "Coins",
        { diamond: > 0 } => "Diamonds",
        { chests: [var first, ..] } => $"{first.key} Chest",
        _ => "Null",
    };
}
