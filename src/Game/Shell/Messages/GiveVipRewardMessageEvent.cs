namespace Kerbstorm;

public class GiveVipRewardMessageEvent : MessageEvent
{
    public string givenTimeVip = "";

    public override bool CanShow() => IsPlayScreenOpen;
}
