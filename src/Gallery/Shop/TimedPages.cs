using static Kerbstorm.ShopPages;

namespace Kerbstorm;

/// <summary>Calendar, free deals, watch-and-win and the gifts of a VIP.</summary>
static class TimedPages
{
    [Pages]
    static void Define()
    {
        Calendar("Daily/First", taken: 0);
        Calendar("Daily/Waiting", taken: 11);
        Calendar("Daily/WeekEnd", taken: 13, isDue: true);
        Calendar("Daily/Done", taken: 28);
        OfPopup("Daily/FreeDeals", FreeDeals);

        InMenu("WatchWin/Start", () => MenuController.Instance.OnPressedWinAndWatchButton());
        InMenu("WatchWin/NoBreak", () => MenuController.Instance.OnPressedWinAndWatchButton(), MadeUpPlayer.TakeAllBreaks);
        OfMessage("WatchWin/Unlock", () => new WathcAndWinRewardClaimed { datas = Watched(2) });
        OfMessage("WatchWin/Done", () => new WathcAndWinRewardClaimed { datas = Watched(4) });

        InMenu("Vip/Daily", () => BeVip(lastGift: 1, month: 3));
        InMenu("Vip/Monthly", () => BeVip(lastGift: 0, month: 30));

        OfPopup("Spare/RewardViews", RewardViews);
        OfPopup("Spare/WatchAd", () => new WatchAd());
        OfPopup("Spare/WatchWinReminder", () => new WatchAndWinReminderPopup());
    }

    static void Calendar(string name, int taken, bool isDue = false) => InMenu(name, () =>
    {
        var set = DailyRewardProfile.GetDailyRewardDatas();
        set.startingTimeDailyRewards = Clock.Write(Clock.Now.AddDays(28.6 - Math.Max(1, taken)));
        foreach (var day in set.dailyRewardDatas.Take(taken))
            day.gived = true;
        if (taken > 0)
            set.dailyRewardDatas.ElementAtOrDefault(taken)?.startTime = Clock.Write(Clock.Now.AddHours(isDue ? 0 : 17.7));
        DailyRewardProfile.SaveDailyRewardData(set);
        MenuController.Instance.OnPressedDailyWinButton();
    });

    static WatchAndWinDatas Watched(int taken)
    {
        var set = WatchAndWinProfile.GetDailyRewards(true);
        foreach (var slot in set.dailyRewardDatas.Take(taken))
            slot.gived = true;
        set.endOfTimeWatchAndWin = Clock.Write(Clock.Now.AddDays(1));
        WatchAndWinProfile.SaveDailyRewards(set);
        return set;
    }

    /// <param name="lastGift">Days ago, like the start of the month.</param>
    static void BeVip(int lastGift, int month)
    {
        PlayerProfile.GetLastVipDate = Clock.Write(Clock.Now.AddDays(-lastGift));
        PlayerProfile.GetVipCycle = Clock.Write(Clock.Now.AddDays(-month));
        VipSubscriptionController.Instance.StartSubscriptionEvents(null);
    }

    /// <summary>The real slots three times over. Each row keeps what the stores said when it was added.</summary>
    static Popup FreeDeals()
    {
        var rows = new Column { Left = Space.Edge, Right = Space.Edge, Gap = 36 };
        var page = MenuController.Instance.lootSelectionMode.Add(new Popup { Children = [rows] });
        foreach (int stage in (int[])[0, 1, 2])
        {
            StoreDeals(stage);
            var deals = rows.Add(ShopShelf.Tiles(new FreeDealSlot(), new FreeDealLootSlot(), new FreeDealWatchAndWinSlot()));
            deals.RowHeight = DealTile.Tall;
            WatchAndWinProfile.ClaimedStateChanged = null;
        }
        return page;
    }

    /// <param name="stage">Ready, waiting, used up.</param>
    static void StoreDeals(int stage)
    {
        var coins = DailyFreeCoinProfile.GetDailyFreeCoinReward(true);
        coins.startingTimeDailyRewards = Clock.Write(Clock.Now.AddMinutes(stage * 24));
        DailyFreeCoinProfile.SaveDailyFreeCoinReward(coins);
        var chests = DailyLootProfile.GetDailyRewardDatas(true);
        foreach (var chest in chests.dailyRewardDatas.Take(stage * 2))
            chest.gived = true;
        DailyLootProfile.SaveDailyLootRewardDatas(chests);
        Watched(stage * 2);
    }

    static Popup RewardViews()
    {
        var slots = GameData.GetDefaultWatchAndWinDatas().dailyRewardDatas;
        var row = new Row { Gap = Space.GapWide };
        row.Add(new RewardCoinUi()).SetRewardUi(slots[0]);
        row.Add(new RewardChestUi()).SetRewardUi(slots[2]);
        row.Add(new RewardDiamondUi()).SetRewardUi(slots[3]);
        row.Below<RewardUi>()!.SetAsOpened();
        return new() { Children = [new Column { Gap = Space.GapWide, Children = [row, new WeekRewardUi()] }] };
    }
}
