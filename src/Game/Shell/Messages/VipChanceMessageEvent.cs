namespace Kerbstorm;

public class VipChanceMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
