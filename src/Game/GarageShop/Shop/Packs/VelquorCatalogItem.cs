using System.Text.Json;

namespace Kerbstorm;

/// <summary>What the catalogue of the online service says about one pack. Names that the game does not know are forgiven.</summary>
public class VelquorCatalogItem
{
    public string ProductId = "";
    public string Name = "";
    public int Coin;
    public int Diamond;
    public List<SP>? VipChests;
    /// <summary>Must be there, even if empty.</summary>
    public List<SP>? Chests;
    public string CarId = "";
    public float Price;
    public string ProductType = "";
    public string ProductItemType = "";
    public int DiscountAmount;
    public int LessAmount;
    public bool NoAd;
    public int InstantBooster;
    public bool SpecialPack;

    public Pack ConvertShopPack() => new()
    {
        packid = ProductId,
        packName = Name,
        coinAmount = Coin,
        diamondAmount = Diamond,
        chests = Pairs(Chests ?? throw new JsonException($"{ProductId} has no list of chests.")),
        vipChest = VipChests == null ? null : Pairs(VipChests),
        carId = CarId,
        carAmount = 1,
        discountAmount = DiscountAmount,
        lessAmount = LessAmount,
        defaultPrice = Price,
        productType = ReadProductType(),
        ProductItemType = Named<ProductItemType>(ProductItemType) ?? Kerbstorm.ProductItemType.Diamond,
        NoAds = NoAd,
        coinPrice = InstantBooster,
        specialPack = SpecialPack,
    };

    ProductType ReadProductType()
    {
        if (Named<ProductType>(ProductType) is { } known)
            return known;
        Log.Warning($"Product Type Null in Playfab Catalog Json File{ProductId}");
        return Kerbstorm.ProductType.Consumable;
    }

    static T? Named<T>(string name) where T : struct, Enum => Enum.GetNames<T>().Contains(name) ? Enum.Parse<T>(name) : null;

    static List<SeriazablePair<ChestType, int>> Pairs(List<SP> chests) =>
        [.. chests.OfType<SP>().Select(chest => new SeriazablePair<ChestType, int>(LootProfile.KindNamed(chest.key), chest.value))];
}
