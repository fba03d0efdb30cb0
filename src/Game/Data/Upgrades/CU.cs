namespace Kerbstorm;

/// <summary>Cards a car needs at a level for the next one.</summary>
public class CU
{
    public int level;
    public int cardAmount;
}
