namespace Kerbstorm;

/// <summary>Instant boosters: one tin, a few or a crate.</summary>
public sealed class ShopInstantBooster : StockPart
{
    public ShopInstantBooster() : base("InstantPack", "Sprites/instantbooster", [10, 30], popularTier: 1) =>
        Tones = TonePair.Boosters;

    protected override int CountIn(Pack pack) => pack.instantBoosterCount;
}
