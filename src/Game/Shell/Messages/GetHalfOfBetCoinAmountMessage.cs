namespace Kerbstorm;

/// <summary>An offer to win back half of a lost stake.</summary>
public class GetHalfOfBetCoinAmountMessage : MessageEvent
{
    public int coinAmount;

    public override bool CanShow() => true;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        if (SponsorStock.NextAt != null) // the coins stay stored, and are offered once there is a break
        {
            overlay.SkipNewNonCollectableMessage(null, destroy: false);
            return;
        }
        var popup = overlay.Make<GetYourBetCoinPopup>(ShopTemplates.HalfBack);
        popup.SetGetHalfOfBetCoinAmountMessageBox(coinAmount);
        overlay.Show(popup);
    }
}
