namespace Kerbstorm;

public class WelcomeCarClaimMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay) =>
        overlay.Show(overlay.Make<WelcomCarClaimPopup>(WelcomCarClaimPopup.Path));
}
