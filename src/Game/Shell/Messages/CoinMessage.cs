namespace Kerbstorm;

/// <summary>Coins to show as won.</summary>
public class CoinMessage : MessageEvent, ICollectableMessages
{
    public int coinAmount;

    public override bool CanShow() => true;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        overlay.CoinGiftView.MessageEvent = this;
        overlay.Show(overlay.CoinGiftView);
    }
}
