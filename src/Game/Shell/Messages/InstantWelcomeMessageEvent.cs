namespace Kerbstorm;

public class InstantWelcomeMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay) =>
        overlay.Show(overlay.Make<InstantWelcomePopup>(ShopTemplates.InstantWelcome));
}
