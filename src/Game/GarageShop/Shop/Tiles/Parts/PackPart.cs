namespace Kerbstorm;

/// <summary>One kind of goods in a pack, as tiles and offers show it.</summary>
public abstract class PackPart
{
    public ShownPrize Prize { get; protected set; } = ShownPrize.Coins(0);
    public TonePair Tones { get; protected set; } = TonePair.Plain;

    /// <summary>Stands on a tile in place of the pack's own name.</summary>
    public string? Name { get; protected set; }

    public bool IsPopular { get; protected set; }

    /// <summary>The first whose bound the amount does not exceed, counted from 1.</summary>
    protected static int Tier(int amount, params int[] bounds) => 1 + bounds.Count(bound => amount > bound);
}
