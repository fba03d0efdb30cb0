namespace Kerbstorm;

/// <summary>Price of a booster's upgrade.</summary>
public class GCB
{
    public int level;
    public int coinAmount;
}
