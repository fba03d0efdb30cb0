namespace Kerbstorm;

/// <summary>Cards a booster needs at a level for the next one.</summary>
public class BUR
{
    public int level;
    public int cardAmount;
}
