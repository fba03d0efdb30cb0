namespace Kerbstorm;

public class WelcomeChestMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
