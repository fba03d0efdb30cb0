namespace Kerbstorm;

/// <summary>How the reward of a sponsor break is reported.</summary>
public enum BreakKind
{
    Card,
    /// <summary>Also as a change of the player's coins.</summary>
    Coin,
    Qualify,
}
