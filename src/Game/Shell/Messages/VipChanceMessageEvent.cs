namespace Kerbstorm;

public class VipChanceMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        if (VipSubscriptionController.Instance.IsVip || AppPurchaseController.GetVIPPack() is not { } pack)
        {
            overlay.SkipNewNonCollectableMessage(null, false);
            return;
        }
        var popup = overlay.Make<VipChancePopup>(ShopTemplates.VipTeaser);
        popup.SetShopBundlePopup(pack);
        overlay.Show(popup);
    }
}
