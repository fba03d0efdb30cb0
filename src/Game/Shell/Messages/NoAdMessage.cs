namespace Kerbstorm;

/// <summary>No sponsor break could be shown.</summary>
public class NoAdMessage : MessageEvent
{
    public override bool CanShow() => true;

    public override void ImplementMessage(NotifyPopupController overlay) =>
        overlay.Show(overlay.Make<TextMessageBox>(TextMessageBox.NoAdPath));
}
