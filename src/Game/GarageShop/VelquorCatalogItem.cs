namespace Kerbstorm;

/// <summary>What the catalogue of the online service says about one pack.</summary>
public class VelquorCatalogItem
{
    public string ProductId = "";
    public string Name = "";
    public int Coin;
    public int Diamond;
    public List<SeriazablePair<ChestType, int>>? VipChests;
    public List<SeriazablePair<ChestType, int>> Chests = [];
    public string CarId = "";
    public float Price;
    public ProductType ProductType;
    public string ProductItemType = "";

    public Pack ConvertShopPack() => new()
    {
        packid = ProductId,
        packName = Name,
        coinAmount = Coin,
        diamondAmount = Diamond,
        chests = Chests,
        vipChest = VipChests,
        carId = CarId,
        carAmount = 1,
        defaultPrice = Price,
        productType = ProductType,
        ProductItemType = Enum.TryParse(ProductItemType, out ProductItemType kind) ? kind : Kerbstorm.ProductItemType.Diamond,
    };
}
