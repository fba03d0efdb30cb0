namespace Kerbstorm;

/// <summary>How a prize of watch-and-win is earned, in the shop and in its popup alike.</summary>
static class WatchAndWinPrizes
{
    const string Context = "watchAndWin";

    /// <summary>For the first prize that is left. False when no break is ready.</summary>
    /// <param name="watched">Told the number of the slot, if the break was seen to its end.</param>
    public static bool TryShowBreak(string place, Action<int> watched)
    {
        var slots = WatchAndWinProfile.GetDailyRewards(true).dailyRewardDatas;
        int index = slots.FindIndex(slot => !slot.gived);
        string name = $"WatchAndWin{index + 1}";
        AnalyticController.AdClick(name);
        if (index < 0 || !AdvertisementController.IsRewardedVideoAvailable())
            return false;
        string reward = slots[index] switch { { coin: > 0 } => "Coin", { diamond: > 0 } => "Diamond", _ => "Chest" };
        AdvertisementController.rewardCoinAmount = 0; // or the coins of an earlier offer would be paid again
        AdvertisementController.CoinRewardSuccesfullEvent = () => watched(index);
        AdvertisementController.ShowRewardedCoinAd(name, place, reward);
        return true;
    }

    /// <summary>Nothing happens unless that slot is the next.</summary>
    /// <param name="everyKind">Otherwise only the first kind of prize that the slot has.</param>
    public static void Give(int index, bool everyKind)
    {
        var set = WatchAndWinProfile.GetDailyRewards(true);
        if (index != set.dailyRewardDatas.FindIndex(slot => !slot.gived))
            return;
        var prize = set.dailyRewardDatas[index];
        Grant(prize, everyKind);
        prize.gived = true;
        if (set.dailyRewardDatas.TrueForAll(slot => slot.gived))
            set.endOfTimeWatchAndWin = Clock.Write(Clock.Now.AddDays(1));
        WatchAndWinProfile.SaveDailyRewards(set);
        NotifyController.PlayerProfileEventListener(new WathcAndWinRewardClaimed { datas = set }, true);
    }

    static void Grant(DailyRewardData prize, bool everyKind)
    {
        if (prize.coin > 0)
        {
            Handout.Coins(prize.coin, Context);
            Handout.Tell(new() { coinAmount = prize.coin });
            AnalyticController.WatchAndWinCoin(prize.coin);
            if (!everyKind)
                return;
        }
        if (prize.diamond > 0)
        {
            Handout.Diamonds(prize.diamond, Context);
            Handout.Tell(new() { diamondAmount = prize.diamond });
            if (!everyKind)
                return;
        }
        foreach (var chest in TimedGifts.Chests(prize, GameData.StreetLevel, "WATCH & WIN"))
            LootProfile.SaveGiftLoot(chest, true, false, true);
    }
}
