namespace Kerbstorm;

/// <summary>Something the shop sells.</summary>
public partial class Pack
{
    public string? packid;
    public string packName = "";
    public int coinAmount;
    public int diamondAmount;
    public List<SeriazablePair<ChestType, int>> chests = [];
    public float defaultPrice;
    public int diamondPrice;
    public int coinPrice;
    public string carId = "";
    public int carAmount;
    public ProductType productType;
    public ProductItemType ProductItemType;
    public bool discount;
    public int discountAmount;
    public int lessAmount;
    /// <summary>Made before the purchase, so that the player sees what he buys.</summary>
    public List<LootData> lootDatas = [];
    public bool NoAds;
    public List<SeriazablePair<ChestType, int>>? vipChest;
    public int instantBoosterCount;
    public int perfectLaunchCount;
    public bool specialPack;
    public LocalCarDatas? localCarDatas;

    public string PriceView => Texts.Fill(MenuWords.Word("Shop_Price"), defaultPrice);
}
