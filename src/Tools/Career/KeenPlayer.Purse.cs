/*
 * Draws a pack to save for, keeps that wish between calls, and buys it once the purse covers it.
 * SpendPurse starts the errand; Order clicks the way to the purchase question, by the hub's VIP
 * button for a subscription and through the shop otherwise. Only if Order returns true is the
 * question's positive button pressed.
 */
namespace Tools;

/// <summary>What it does with the pretend money, if it touches that at all: it saves for one pack after another, drawn by chance.</summary>
partial class KeenPlayer
{
    const int DearestWish = 40; // dollars

    Pack? wish;

    void SpendPurse()
    {
        if (!life.SpendsPurse)
            return;
        var wishes = AppPurchaseController.ShopPacks.FindAll(IsWorthSavingFor);
        // A wish lapses once its pack fails IsWorthSavingFor, for instance because its car has
        // been collected meanwhile.
        if (wish == null || !wishes.Exists(pack => pack.packid == wish.packid))
            wish = wishes[whim.Next(wishes.Count)];
        if (!Purse.Covers(wish))
            return;
        Errand(() => Order(wish) && PressShown(Scenes.Find<PurchaseQuestion>()?.AllBelow<Button>().Find(button => button.Kind == ButtonKind.Positive)));
        // Cleared whether or not the errand came off, so the next call draws anew.
        wish = null;
    }

    static bool IsWorthSavingFor(Pack pack) => pack.defaultPrice <= DearestWish && pack.ProductItemType != ProductItemType.NoAd
        && (pack.productType != ProductType.Subscription || !VipSubscriptionController.Instance.IsVip)
        && (GameData.FindCar(pack.carId) == null || !PlayerProfile.GetPlayerCarData(pack.carId).isCollected);

    /// <summary>Up to the question whether it wants the pack.</summary>
    bool Order(Pack pack)
    {
        if (pack.productType == ProductType.Subscription)
        {
            if (!PressShown(Hub?.VipButton))
                return false;
        }
        else if (!OpenTab<ShopScreen>() || !PressTile(Menu!.Screen<ShopScreen>(), pack))
            return false;
        // Enter is repeated until the question shows or ten seconds are over; true is returned in
        // both cases.
        for (double end = Time.RealNow + LongestWaitForShow; Scenes.Find<PurchaseQuestion>() == null && Time.RealNow < end; Wait(2 * Glance))
            Tap(Key.Enter);
        Wait(2 * Glance);
        return true;
    }

    bool PressTile(ShopScreen shop, Pack pack)
    {
        if (shop.moreOfferButton.IsShown)
            Press(shop.moreOfferButton);
        // A pack without a tile gives null, for which Press returns false at once.
        return Press(shop.shopPackDictionary.GetValueOrDefault(pack.packid!)?.shopButton);
    }
}
