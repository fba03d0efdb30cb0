namespace Kerbstorm;

public class VipChanceFromProgressMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
