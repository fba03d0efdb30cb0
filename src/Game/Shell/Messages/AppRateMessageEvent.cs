namespace Kerbstorm;

public class AppRateMessageEvent : MessageEvent
{
    public override bool CanShow() => true;
}
