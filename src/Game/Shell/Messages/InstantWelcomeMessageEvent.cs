namespace Kerbstorm;

public class InstantWelcomeMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
