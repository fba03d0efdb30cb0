namespace Kerbstorm;

public class ShowDailyRewardPopupMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var popup = overlay.Make<DailyRewardTab>(ShopTemplates.Calendar);
        popup.addFirstMessage = true;
        popup.OnAnyRewardClaimed = popup.Close;
        overlay.Show(popup);
    }
}
