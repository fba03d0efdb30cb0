namespace Kerbstorm;

/// <summary>The word on the VIP pack. It does not trouble a player whose purse cannot pay for it.</summary>
public class VipChanceMessageEvent : OfferMessage
{
    public override bool CanShow() => IsPlayScreenOpen;

    protected override bool IsDue =>
        !VipSubscriptionController.Instance.IsVip && AppPurchaseController.GetVIPPack() is { } pack && Purse.Covers(pack) && OfferTurn.IsFree;

    protected override void Open(NotifyPopupController overlay)
    {
        ShopProfile.LastOffer = nameof(VipChanceMessageEvent);
        var popup = overlay.Make<VipChancePopup>(ShopTemplates.VipTeaser);
        popup.SetShopBundlePopup(AppPurchaseController.GetVIPPack()!);
        overlay.Show(popup);
    }
}
