namespace Kerbstorm;

public class WathcAndWinRewardClaimed : MessageEvent
{
    public WatchAndWinDatas datas = new();

    public override bool CanShow() => true;
}
