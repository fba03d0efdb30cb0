namespace Kerbstorm;

public class RaceCompletedMessageEvent : MessageEvent
{
    public int raceCount;

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var popup = overlay.Make<RaceCompletedMessageEventPopup>(RaceCompletedMessageEventPopup.Path);
        popup.raceCount = raceCount;
        overlay.ShowsBackground = false;
        overlay.Show(popup);
    }
}
