namespace Kerbstorm;

public static class DailyRewardConstants
{
    public const string DailyRewardEndOfTime = "DailyRewardEndofTime";
    public const string DailyRewardGived = "DailyRewardGiven";
    public const string DailyRewardSlotStartTime = "DailyRewardSlotStartTime";
}
