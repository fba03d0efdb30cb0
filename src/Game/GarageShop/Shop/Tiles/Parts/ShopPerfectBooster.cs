namespace Kerbstorm;

/// <summary>Perfect launches: the more they are, the more start lamps.</summary>
public sealed class ShopPerfectBooster : PackPart
{
    public ShopPerfectBooster SetIntantShopPack(Pack pack)
    {
        int tier = TierOf(pack.perfectLaunchCount);
        Name = Numbered("PerfectPack", tier);
        IsPopular = tier == 2;
        Tones = TonePair.Launches;
        return SetAsNonPack(pack.perfectLaunchCount);
    }

    public ShopPerfectBooster SetAsNonPack(int count)
    {
        Prize = ShownPrize.Booster(PackLooks.Named($"Sprites/perfectbooster{TierOf(count)}"), count);
        return this;
    }

    static int TierOf(int count) => Tier(count, 5, 15);
}
