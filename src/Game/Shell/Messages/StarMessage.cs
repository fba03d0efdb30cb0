namespace Kerbstorm;

/// <summary>Stars to show as won.</summary>
public class StarMessage : MessageEvent, ICollectableMessages
{
    public int starMessage;

    public override bool CanShow() => true;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        overlay.StarGiftView.MessageEvent = this;
        overlay.Show(overlay.StarGiftView);
    }
}
