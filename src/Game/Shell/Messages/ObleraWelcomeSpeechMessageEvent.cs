namespace Kerbstorm;

public class ObleraWelcomeSpeechMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
