namespace Kerbstorm;

/// <summary>How many opponents of a league play how well, given out in this order.</summary>
public class OpponentBoosterProfile
{
    public int sillyCount;
    public int easyCount;
    public int mediumCount;
    public int masterCount;
}
