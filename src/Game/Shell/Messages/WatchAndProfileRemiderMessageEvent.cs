namespace Kerbstorm;

public class WatchAndProfileRemiderMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay) =>
        overlay.Show(overlay.Make<WatchAndWinReminderPopup>(ShopTemplates.WatchAndWinReminder)).SetWatchAndWinReminderPopup();
}
