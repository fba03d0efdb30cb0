namespace Kerbstorm;

/// <summary>One opponent for a league level.</summary>
public class OP
{
    public int playerLevel;
    public int carLevel;
    public int boosterLevel;
    /// <summary>Where the row came from, for finding faults.</summary>
    public string opponentProfileName = "";
    public CarRarity CarRarity;
}
