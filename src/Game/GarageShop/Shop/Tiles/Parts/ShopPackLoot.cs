namespace Kerbstorm;

/// <summary>The chests of a pack. Only the first entry is shown.</summary>
public sealed class ShopPackLoot : PackPart
{
    /// <summary>On a tile of the shop it also names the chest.</summary>
    public bool shopScreenPack;

    public ShopPackLoot SetLootPack(List<SeriazablePair<ChestType, int>> chests)
    {
        var kind = chests[0].key;
        Prize = ShownPrize.Chest(kind, chests[0].value);
        Tones = TonePair.Behind(kind);
        if (shopScreenPack && kind <= ChestType.Platinum)
            Name = Texts.InCapitals(PackLooks.ChestName(kind));
        return this;
    }
}
