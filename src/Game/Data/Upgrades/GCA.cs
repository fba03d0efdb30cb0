namespace Kerbstorm;

/// <summary>Price of a car's upgrade, in units of 50 coins.</summary>
public class GCA
{
    public int level;
    public int coinAmount;
}
