using System.Text.Json;

namespace Kerbstorm;

/// <summary>Everything the shop sells: the packs of the catalogue for pretend money, and its own for diamonds.</summary>
public static partial class AppPurchaseController
{
    static AppPurchaseController() => Statics.EmptiedBy(() =>
    {
        IsCatalogInitiliazed = TestVersion = permission = InPurhcase = false;
        OnPurchaseSuccesfull = null;
        PurchaseFailed = AdPurchaseSuccesfull = null;
        ShopPacks.Clear();
        buyedNonConsumables.Clear();
        LocalShopDatas!.ForEach(pack => pack.lootDatas = []);
    });

    /// <summary>In the order of the catalogue; empty until it has arrived.</summary>
    public static List<Pack> ShopPacks { get; } = [];

    public static List<Pack> LocalShopDatas { get; } =
    [
        ChestPack("BronzeChestPack", ChestType.Silver, 190),
        ChestPack("SilverChestPack", ChestType.Gold, 390),
        ChestPack("GoldChestPack", ChestType.Platinum, 900),
    ];

    public static List<Pack> LocalCardPacksDatas { get; } =
    [
        new() { localCarDatas = new("randomBoosterPack", "Random Boosters", 1, 0, 0, 250) },
        new() { localCarDatas = new("randomCarPack", "Random Cars", 0, 1, 0, 250) },
        new() { localCarDatas = new("selectedCarPack", "Get Last Car Cards", 0, 0, 1, 250) },
    ];

    public static List<Pack> LocalInstantBoosterDatas { get; } =
    [
        new() { packid = "instant1", packName = "Instant Pack 1", diamondPrice = 75, instantBoosterCount = 10 },
        new() { packid = "instant2", packName = "Instant Pack 2", diamondPrice = 205, instantBoosterCount = 30 },
        new() { packid = "instant3", packName = "Instant Pack 3", diamondPrice = 605, instantBoosterCount = 90 },
    ];

    public static List<Pack> LocalPerfectLaunchBoosterDatas { get; } =
    [
        new() { packid = "perfectLaunch1", packName = "Perfect Launch Pack 1", diamondPrice = 75, perfectLaunchCount = 5 },
        new() { packid = "perfectLaunch2", packName = "Perfect Launch Pack 2", diamondPrice = 205, perfectLaunchCount = 15 },
        new() { packid = "perfectLaunch3", packName = "Perfect Launch Pack 3", diamondPrice = 605, perfectLaunchCount = 45 },
    ];

    public static bool IsCatalogInitiliazed { get; set; }
    /// <summary>The online service lists this build as one for testers.</summary>
    public static bool TestVersion { get; set; }
    /// <summary>Which progress counts is settled, so packs may be granted.</summary>
    public static bool permission { get; set; }

    /// <summary>The catalogue as the shop lists it: the small packs first.</summary>
    public static IEnumerable<Pack> InShopOrder => ShopPacks
        .Where(pack => pack.productType != ProductType.Subscription)
        .DistinctBy(pack => pack.packid)
        .OrderBy(pack => pack.instantBoosterCount)
        .ThenBy(pack => pack.coinAmount)
        .ThenBy(pack => pack.diamondAmount);

    /// <summary>An item that cannot be read costs no other.</summary>
    public static void SetPackFromPlayfab()
    {
        ShopPacks.Clear();
        Log.Debug($"Catalog item count: {PlayfabCloudStorageController.catalogItems.Count}");
        foreach (var item in PlayfabCloudStorageController.catalogItems)
        {
            try
            {
                if (Json.Read<VelquorCatalogItem>(item.CustomData) is { } pack)
                    ShopPacks.Add(pack.ConvertShopPack());
            }
            catch (JsonException error)
            {
                Log.Warning($"{error.Message} Shop Pack Exception");
            }
        }
    }

    public static Pack? FindPack(string? packId) => ShopPacks.Find(pack => pack.packid == packId);

    public static Pack? GetVIPPack() => ShopPacks.Find(pack => pack.productType == ProductType.Subscription);

    public static PackType GetTypeOfPack(string packId) => FindPack(packId) switch
    {
        null => PackType.None,
        { carAmount: > 0 } => PackType.Bundle,
        { diamondAmount: <= 0 } => PackType.Coin,
        _ => PackType.Diamond,
    };

    static Pack ChestPack(string id, ChestType kind, int price) => new()
    {
        packid = id,
        packName = $"{kind} Chest",
        chests = [new(kind, 1)],
        diamondPrice = price,
    };
}
