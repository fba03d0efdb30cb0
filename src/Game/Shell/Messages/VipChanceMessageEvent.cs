namespace Kerbstorm;

/// <summary>The word on the VIP pack. It does not trouble a player whose purse cannot pay for it.</summary>
public class VipChanceMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        bool isVip = VipSubscriptionController.Instance.IsVip;
        if (isVip || AppPurchaseController.GetVIPPack() is not { } pack || !Purse.Covers(pack))
        {
            overlay.SkipNewNonCollectableMessage(null, false);
            return;
        }
        var popup = overlay.Make<VipChancePopup>(ShopTemplates.VipTeaser);
        popup.SetShopBundlePopup(pack);
        overlay.Show(popup);
    }
}
