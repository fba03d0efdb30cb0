namespace Kerbstorm;

/// <summary>An offer of the shop.</summary>
public class ShopCheapoppoutinityMessage : MessageEvent
{
    public Pack Pack = new();

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var popup = overlay.Make<ShopPackMessageBox>(ShopTemplates.Starter);
        popup.SetShopPackMessageBox(Pack);
        overlay.Show(popup);
    }
}
