using System.Text.Json;

namespace Kerbstorm;

/// <summary>What the start of the game tells the shop.</summary>
public static partial class AppPurchaseController
{
    static AppPurchaseController() => Statics.EmptiedBy(() =>
    {
        IsCatalogInitiliazed = TestVersion = permission = false;
        ShopPacks.Clear();
    });

    /// <summary>In the order of the catalogue; empty until it has arrived.</summary>
    public static List<Pack> ShopPacks { get; } = [];

    public static bool IsCatalogInitiliazed { get; set; }
    /// <summary>The online service lists this build as one for testers.</summary>
    public static bool TestVersion { get; set; }
    /// <summary>Which progress counts is settled, so packs may be granted.</summary>
    public static bool permission { get; set; }

    /// <summary>An item that cannot be read costs no other.</summary>
    public static void SetPackFromPlayfab()
    {
        ShopPacks.Clear();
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
}
