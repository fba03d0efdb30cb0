namespace Kerbstorm;

public class OpenWatchAndWinPopupMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay) =>
        overlay.Show(overlay.Make<WatchAndWinTab>(ShopTemplates.WatchAndWin));
}
