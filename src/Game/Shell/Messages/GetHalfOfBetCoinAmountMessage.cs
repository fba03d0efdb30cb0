namespace Kerbstorm;

/// <summary>An offer to win back half of a lost stake.</summary>
public class GetHalfOfBetCoinAmountMessage : MessageEvent
{
    public int coinAmount;

    public override bool CanShow() => true;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var popup = overlay.Make<GetYourBetCoinPopup>(ShopTemplates.HalfBack);
        popup.SetGetHalfOfBetCoinAmountMessageBox(coinAmount);
        overlay.Show(popup);
    }
}
