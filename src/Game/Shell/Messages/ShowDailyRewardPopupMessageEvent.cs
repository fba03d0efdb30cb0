namespace Kerbstorm;

public class ShowDailyRewardPopupMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
