namespace Kerbstorm;

/// <summary>Perfect launches: the more they are, the more start lamps.</summary>
public sealed class ShopPerfectBooster : StockPart
{
    public ShopPerfectBooster() : base("PerfectPack", "Sprites/perfectbooster", [5, 15], popularTier: 2) =>
        Tones = TonePair.Launches;

    protected override int CountIn(Pack pack) => pack.perfectLaunchCount;
}
