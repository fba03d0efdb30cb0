using static Kerbstorm.AppPurchaseController;

namespace Kerbstorm;

/// <summary>Fills the shelves, once in each menu and a tile at a time.</summary>
public sealed partial class ShopScreen
{
    const string StarterId = "starter_pack", SpecialBundleId = "specialbundle";
    const string SpecialDiamondsId = "diamondpack_5", SpecialCoinsId = "coinpack_150000";
    const float BeforeBuilding = .1f, BetweenPacks = .01f, BeforeStarterClick = .1f;

    /// <summary>The tiles of the catalogue and of the booster packs, by id.</summary>
    public readonly Dictionary<string, ShopPack> shopPackDictionary = [];
    /// <summary>The chests for diamonds, by id.</summary>
    public readonly Dictionary<string, ShopPack> lootWithDiamond = [];
    /// <summary>The packs of cards, by id.</summary>
    public readonly Dictionary<string, ShopPack> keyValuePairs = [];

    readonly List<ShopPack> specialStrips = [];
    bool isBuilt;

    /// <summary>The first tile of the catalogue stands.</summary>
    public bool shopViewInitiliazed { get; private set; }

    /// <summary>To be run by the menu: the shop itself may be hidden meanwhile.</summary>
    public IEnumerator<Wait> InitShopScreen()
    {
        yield return Wait.Until(() => ShopPacks.Count > 0);
        yield return BeforeBuilding;
        foreach (var pack in InShopOrder.ToList())
        {
            ShelveCataloguePack(pack);
            if (!shopViewInitiliazed)
                GoToTarget(); // it may have been opened before there was anything to scroll to
            shopViewInitiliazed = true;
            yield return BetweenPacks;
        }
        ShelveOwnPacks();
        ShelveSpecialOffers();
        isBuilt = true;
    }

    /// <summary>After its grant, a bundle is marked as bought.</summary>
    public void UpdateShopPacks(Pack pack)
    {
        if (pack.packid == null || !shopPackDictionary.TryGetValue(pack.packid, out var tile))
            return;
        if (pack.ProductItemType == ProductItemType.NoAd)
            tile.SignAsBuyed(PlayerProfile.NOADS);
        else if (GameData.FindCar(pack.carId) != null)
            tile.SignAsBuyed(true);
    }

    public void ClickStarterPack()
    {
        if (IsShown)
            Run(OpenStarterPack());
    }

    IEnumerator<Wait> OpenStarterPack()
    {
        yield return BeforeStarterClick;
        yield return Wait.Until(() => isBuilt);
        if (shopPackDictionary.TryGetValue(StarterId, out var tile))
            HandlePurcheseLootPack(tile);
    }

    void ShelveCataloguePack(Pack pack)
    {
        if (pack.ProductItemType == ProductItemType.NoAd)
            ShelveNoAdPack(pack);
        else if (GameData.FindCar(pack.carId) != null || pack.chests.Count > 0)
            ShelveBundle(pack);
        else if (pack.diamondAmount > 0)
            Shelve(Tile<ShopPack>(pack), diamondParent, HandlePurcheseLootPack, shopPackDictionary);
        else if (pack.coinAmount > 0)
            Shelve(Tile<ShopPack>(pack), coinParent, HandlePurcheseLootPack, shopPackDictionary);
    }

    void ShelveNoAdPack(Pack pack)
    {
        var tile = new NoAdShopPack { Active = false };
        tile.SetNoAdPack(pack);
        Shelve(tile, specialOfferParent, OnPressedBuyNoAd, shopPackDictionary);
    }

    void ShelveBundle(Pack pack)
    {
        var tile = Tile<BundlePack>(pack);
        Shelve(tile, bundleParent, HandlePurcheseLootPack, shopPackDictionary);
        tile.Attach(new ObserveFullCardCount { carCardId = pack.carId }).Check();
        if (GameData.FindCar(pack.carId) != null)
            PicturesAhead.Make(PackLooks.Picture(pack));
    }

    void ShelveCardPack(LocalCarDatas cards)
    {
        var tile = new ShopCardPack { PressedBuy = OnPressedCardPackBuy };
        tile.SetShopPack(cards);
        keyValuePairs[cards.packId] = cardInstantiateParent.Add(tile);
    }

    void ShelveOwnPacks()
    {
        foreach (var pack in LocalCardPacksDatas)
            ShelveCardPack(pack.localCarDatas!);
        foreach (var pack in LocalShopDatas)
            Shelve(Tile<ShopPack>(pack, isChestPack: true), lootDiamandPacksParent, HandlePurcheseLootPack, lootWithDiamond);
        foreach (var pack in LocalInstantBoosterDatas)
            Shelve(Tile<ShopPack>(pack), instatnBoosterParent, OnPressedInstantBoosterBuy, shopPackDictionary);
        foreach (var pack in LocalPerfectLaunchBoosterDatas)
            Shelve(Tile<ShopPack>(pack), instatnBoosterParent, OnPressedPerfectLaunchBoosterBuy, shopPackDictionary);
    }

    void ShelveSpecialOffers()
    {
        if (shopPackDictionary.TryGetValue(SpecialBundleId, out var special))
            specialOfferParent.Insert(special, 0);
        if (shopPackDictionary.TryGetValue(StarterId, out var starter))
            specialOfferParent.Insert(starter, 0);
        else
            Log.Warning("No Starter Pack");
        if (!ShelveStrip(SpecialDiamondsId) || !ShelveStrip(SpecialCoinsId))
            Log.Warning("No Special Coin Pack");
        if (!shopPackDictionary.ContainsKey("noad"))
            Log.Warning("No Coin Pack Special");
    }

    bool ShelveStrip(string packId)
    {
        if (!shopPackDictionary.TryGetValue(packId, out var tile))
            return false;
        var strip = specialOfferParent.Add(Tile<WideShopPack>(tile.Pack));
        strip.shopButton.Pressed = () => HandlePurcheseLootPack(tile);
        strip.Active = moreOfferButton.Active;
        specialStrips.Add(strip);
        return true;
    }

    static T Tile<T>(Pack pack, bool isChestPack = false) where T : ShopPack, new()
    {
        var tile = new T();
        tile.SetPack(pack, isChestPack);
        return tile;
    }

    /// <summary>A second pack with the same id is passed over.</summary>
    static void Shelve(ShopPack tile, Element shelf, Action<ShopPack> buy, Dictionary<string, ShopPack> byId)
    {
        if (!byId.TryAdd(tile.Pack.packid ?? "", tile))
            return;
        tile.shopButton.Pressed = () => buy(tile);
        shelf.Add(tile);
    }

    void MarkOwnedPacks()
    {
        foreach (var (id, tile) in shopPackDictionary)
            if (tile.Pack.productType == ProductType.NonConsumable && buyedNonConsumables.GetValueOrDefault(id))
                tile.SignAsBuyed(true);
    }
}
