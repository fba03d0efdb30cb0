namespace Kerbstorm;

/// <summary>Where the day of the lucky wheel stands.</summary>
public class LuckyWheelData
{
    /// <summary>End of the day, as <see cref="Clock"/> writes it. Empty before the first spin.</summary>
    public string resetTime = "";
    /// <summary>What the next spin costs. 0: it is free.</summary>
    public int spinDiamondAmount;
}
