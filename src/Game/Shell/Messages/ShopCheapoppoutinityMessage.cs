namespace Kerbstorm;

/// <summary>An offer of the shop. It does not trouble a player whose purse cannot pay for it.</summary>
public class ShopCheapoppoutinityMessage : MessageEvent
{
    public Pack Pack = new();

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        if (!Purse.Covers(Pack))
        {
            overlay.SkipNewNonCollectableMessage(null, false);
            return;
        }
        var popup = overlay.Make<ShopPackMessageBox>(ShopTemplates.Starter);
        popup.SetShopPackMessageBox(Pack);
        overlay.Show(popup);
    }
}
