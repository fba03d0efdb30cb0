namespace Kerbstorm;

/// <summary>Instant boosters: one tin, a few or a crate.</summary>
public sealed class ShopInstantBooster : PackPart
{
    public ShopInstantBooster SetIntantShopPack(Pack pack)
    {
        int tier = TierOf(pack.instantBoosterCount);
        Name = Numbered("InstantPack", tier);
        IsPopular = tier == 1;
        Tones = TonePair.Boosters;
        return SetAsNonPack(pack.instantBoosterCount);
    }

    public ShopInstantBooster SetAsNonPack(int count)
    {
        Prize = ShownPrize.Booster(PackLooks.Named($"Sprites/instantbooster{TierOf(count)}"), count);
        return this;
    }

    static int TierOf(int count) => Tier(count, 10, 30);
}
