namespace Kerbstorm;

public class NewUpdateAvailableMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay) =>
        overlay.Show(overlay.Make<NewUpdateAvailablePopup>(NewUpdateAvailablePopup.Path));
}
