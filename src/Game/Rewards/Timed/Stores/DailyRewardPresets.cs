namespace Kerbstorm;

/// <summary>What the timed rewards give. Tables of the online service go before the built-in ones.</summary>
public class DailyRewardPresets : Asset
{
    public const int HoursBetweenFreeChests = 8;

    public List<DailyRewardData> endOfWeekRewards = [];
    public List<DailyRewardData> dailyRewardDatas = [];
    public DailyRewardDatas? DailyRewardDataRemote;
    public DailyRewardDatas? ShopFreeLootDatasRemote;
    public WatchAndWinDatas? WatchAndWinDatasRemotes;
    public DailyRewardDatas? ShopFreeCoinDatasRemote;

    public DailyRewardDatas DailyRewardDatas => DailyRewardDataRemote ?? new() { dailyRewardDatas = dailyRewardDatas };

    public DailyRewardDatas DefaultFreeCoinReward => ShopFreeCoinDatasRemote ?? new()
    {
        dailyRewardDatas = [new() { coin = 100 }],
    };

    public DailyRewardDatas DefaultLootReward => ShopFreeLootDatasRemote ?? new()
    {
        dailyRewardDatas = [Chest(ChestType.Silver), Chest(ChestType.Bronze), Chest(ChestType.Bronze)], // most come once a day
    };

    public WatchAndWinDatas DefaultWatchAndWinDatas => WatchAndWinDatasRemotes ?? new()
    {
        dailyRewardDatas = [new() { coin = 10000 }, Chest(ChestType.Bronze), Chest(ChestType.Silver), new() { diamond = 20 }],
    };

    public DailyRewardDatas GetDefaultDailyDatas() => new() { dailyRewardDatas = Copy(DailyRewardDatas.dailyRewardDatas) };

    public WatchAndWinDatas GetDefaultWatchAndWinDatas() => new()
    {
        endOfTimeWatchAndWin = Clock.Write(VelquorDate.GetStartOfThisDay().AddDays(1)),
        dailyRewardDatas = Copy(DefaultWatchAndWinDatas.dailyRewardDatas),
    };

    public DailyRewardDatas GetDefaultFreeCoinData() => new()
    {
        startingTimeDailyRewards = Clock.Write(VelquorDate.GetStartOfThisDay()),
        dailyRewardDatas = Copy(DefaultFreeCoinReward.dailyRewardDatas),
    };

    public DailyRewardDatas GetDefaultFreeLootData()
    {
        var chests = Copy(DefaultLootReward.dailyRewardDatas);
        for (int i = 0; i < chests.Count; i++)
        {
            chests[i].startTime = Clock.Write(Clock.Now.AddHours(HoursBetweenFreeChests * i));
            chests[i].openedTime = "-";
        }
        string midnight = Clock.Write(VelquorDate.GetStartOfThisDay().AddDays(1));
        return new() { startingTimeDailyRewards = midnight, dailyRewardDatas = chests };
    }

    static DailyRewardData Chest(ChestType type) => new() { chests = [new(type, 1)] };
    static List<DailyRewardData> Copy(List<DailyRewardData> slots) => GameData.CreateDeepCopy(slots);
}
