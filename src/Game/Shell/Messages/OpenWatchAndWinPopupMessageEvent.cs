namespace Kerbstorm;

public class OpenWatchAndWinPopupMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
