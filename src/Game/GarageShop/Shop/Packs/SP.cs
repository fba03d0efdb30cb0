namespace Kerbstorm;

/// <summary>Chests of one kind in an item of the catalogue.</summary>
public class SP
{
    /// <summary>The name of a <see cref="ChestType"/>.</summary>
    public string key = "";
    public int value;
}
