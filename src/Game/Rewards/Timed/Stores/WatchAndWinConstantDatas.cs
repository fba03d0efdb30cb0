namespace Kerbstorm;

public static class WatchAndWinConstantDatas
{
    public const string EndOfTimeWatchEndWin = "EndTimeWatchAndWinRewards";
    public const string GivenStateWatchAndWinReward = "GivenTimeWatchAndWinReward";
    public const string WatchAndWinIndex = "WatchAndWinRewardIndex";
}
