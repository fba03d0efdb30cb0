namespace Kerbstorm;

public class WatchAndWinDatas
{
    public string endOfTimeWatchAndWin = "-";
    public List<DailyRewardData> dailyRewardDatas = [];
    public bool timerStarted;
}
