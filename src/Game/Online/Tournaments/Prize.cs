namespace Kerbstorm;

/// <summary>A prize as the online service writes it.</summary>
public sealed class Prize
{
    public string prizeId = "", prizeMessage = "";
    public int coinAmount, diamoundAmount, lootAmount;
    /// <summary>The name of a <see cref="ChestType"/>.</summary>
    public string lootType = "";
}
