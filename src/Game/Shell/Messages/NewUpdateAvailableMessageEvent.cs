namespace Kerbstorm;

public class NewUpdateAvailableMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
