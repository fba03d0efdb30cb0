namespace Kerbstorm;

/// <summary>An offer of the shop. It does not trouble a player whose purse cannot pay for it.</summary>
public class ShopCheapoppoutinityMessage : OfferMessage
{
    public Pack Pack = new();

    public override bool CanShow() => IsPlayScreenOpen;

    protected override bool IsDue => Purse.Covers(Pack) && OfferTurn.IsFree;

    protected override void Open(NotifyPopupController overlay)
    {
        ShopProfile.LastOffer = nameof(ShopCheapoppoutinityMessage);
        var popup = overlay.Make<ShopPackMessageBox>(ShopTemplates.Starter);
        popup.SetShopPackMessageBox(Pack);
        overlay.Show(popup);
    }
}
