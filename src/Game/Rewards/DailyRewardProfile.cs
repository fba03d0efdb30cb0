namespace Kerbstorm;

/// <summary>Which days of the calendar the player has taken.</summary>
public static partial class DailyRewardProfile
{
    const string EndKey = "DailyRewardEndofTime", DayGiven = "DailyRewardGiven", DayStart = "DailyRewardSlotStartTime";

    /// <summary>A fresh one when the stored calendar has run out.</summary>
    public static DailyRewardDatas GetDailyRewardDatas()
    {
        var calendar = GameData.GetDefaultDailyRewardDatas();
        bool isRunning = Clock.TryRead(Preferences.Text(EndKey), out var end) && end > Clock.Now;
        calendar.startingTimeDailyRewards = Clock.Write(isRunning ? end : Clock.Now.AddDays(calendar.dailyRewardDatas.Count));
        if (!isRunning)
            return calendar;
        foreach (var (index, day) in calendar.dailyRewardDatas.Index())
        {
            day.gived = Preferences.Int(index + DayGiven) == 1;
            day.startTime = Preferences.Text(index + DayStart, "-");
        }
        return calendar;
    }
}
