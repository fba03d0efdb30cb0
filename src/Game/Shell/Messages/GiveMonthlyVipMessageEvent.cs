namespace Kerbstorm;

public class GiveMonthlyVipMessageEvent : MessageEvent
{
    public string vipCycleNumber = "";

    public override bool CanShow() => IsPlayScreenOpen;
}
