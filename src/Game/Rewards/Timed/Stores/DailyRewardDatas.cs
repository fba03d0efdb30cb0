namespace Kerbstorm;

public class DailyRewardDatas
{
    public string startingTimeDailyRewards = "-";
    public List<DailyRewardData> dailyRewardDatas = [];
}
