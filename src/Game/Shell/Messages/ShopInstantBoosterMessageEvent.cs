namespace Kerbstorm;

/// <summary>After a lost race: boosters can be bought.</summary>
public class ShopInstantBoosterMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay) =>
        overlay.Show(overlay.Make<InstantBoosterGoShopMessageEventView>(ShopTemplates.InstantShop));
}
