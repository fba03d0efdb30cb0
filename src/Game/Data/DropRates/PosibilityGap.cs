namespace Kerbstorm;

/// <summary>Odds of each rarity in a band of player levels, both ends included.</summary>
public class PosibilityGap
{
    public int minLevel;
    public int maxLevel;
    public int common;
    public int epic;
    public int rare;
    public int legend;
}
