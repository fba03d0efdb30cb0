namespace Kerbstorm;

public class WelcomeCarClaimMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
