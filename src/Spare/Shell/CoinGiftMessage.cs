namespace Kerbstorm;

/// <summary>Coins from a sponsor, still to be taken.</summary>
public class CoinGiftMessage : MessageEvent
{
    public int coinAmount;

    public override bool CanShow() => true;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var box = overlay.Make<CoinGiftMessageBox>(CoinGiftMessageBox.Path);
        box.SetCoinGiftMessageBox(coinAmount);
        overlay.Show(box);
    }
}
