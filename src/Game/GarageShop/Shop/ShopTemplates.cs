namespace Kerbstorm;

/// <summary>The views and pictures of the shop, its offers and the timed rewards, under their paths.</summary>
static class ShopTemplates
{
    public const string Bundle = "Popups/ShopBundlePopup";
    public const string Starter = "Popups/NotifyPopups/ShopMessageBox";
    public const string VipTeaser = "Popups/NotifyPopups/VipChancePopup";
    public const string VipOffer = "Popups/MenuScenePopups/VipPackPopup";
    public const string VipDaily = "Popups/NotifyPopups/VipPackReClaim";
    public const string VipMonthly = "Popups/NotifyPopups/VipMonthlyPackReClaim";
    public const string HalfBack = "Popups/NotifyPopups/GetYourHalfBetCoin";
    public const string LaunchBeforeRace = "Popups/MenuScenePopups/GetYourPerfectLaunch";
    public const string LaunchStock = "Popups/MenuScenePopups/PerfectLaunchPopup";
    public const string InstantShop = "Popups/NotifyPopups/InstantBoosterGoShopMessageEventView";
    public const string InstantWelcome = "Popups/NotifyPopups/InstantWelcomePopup";
    public const string Calendar = "Popups/DailyRewardsPopup";
    public const string WatchAndWin = "Popups/NotifyPopups/WatchAndWinPopup";
    public const string WatchAndWinReminder = "Popups/NotifyPopups/WatchAndWinReminderPopup";

    public static void Define()
    {
        DefineViews();
        DefinePictures();
    }

    static void DefineViews()
    {
        Template.Add(Bundle, () => new ShopBundlePopup());
        Template.Add(Starter, () => new ShopPackMessageBox());
        Template.Add(VipTeaser, () => new VipChancePopup());
        Template.Add(VipDaily, () => new VIPShopPackRewardPopup());
        Template.Add(VipMonthly, () => new VipMonthlyShopPackReward());
        Template.Add(HalfBack, () => new GetYourBetCoinPopup());
        Template.Add(InstantShop, () => new InstantBoosterGoShopMessageEventView());
        Template.Add(InstantWelcome, () => new InstantWelcomePopup());
        Template.Add(WatchAndWinReminder, () => new WatchAndWinReminderPopup());
        Template.Add(VipOffer, () => new VIPShopBundlePopup());
        Template.Add(LaunchBeforeRace, () => new GetYourPerfectLaunch());
        Template.Add(LaunchStock, () => new PerfectLaunchPopup());
        Template.Add(Calendar, () => new DailyRewardTab());
        Template.Add(WatchAndWin, () => new WatchAndWinTab());
    }

    static void DefinePictures()
    {
        foreach (int size in Enumerable.Range(0, Heaps.Sizes))
        {
            Pictures.Add($"Sprites/Shop/Coin{size + 1}", () => MoneyPacks.Coins[size]);
            Pictures.Add($"Sprites/Shop/Diamond{size + 1}", () => MoneyPacks.Diamonds[size]);
        }
        foreach (int size in Enumerable.Range(0, 3))
        {
            Pictures.Add($"Sprites/Coins{size + 1}", () => Heaps.Coins(size));
            Pictures.Add($"Sprites/Diamond{size + 1}", () => Heaps.Diamonds(size));
            Pictures.Add($"Sprites/instantbooster{size + 1}", () => PackArt.Tins[size]);
            Pictures.Add($"Sprites/perfectbooster{size + 1}", () => PackArt.StartLamps[size]);
        }
        Pictures.Add("Sprites/randombooster_shop", () => PackArt.BoosterPacket);
        Pictures.Add("Sprites/randomcar_shop", () => PackArt.CarPacket);
        Pictures.Add("Sprites/WinTv", () => Television.Plain);
        Pictures.Add("Sprites/DailyRewards/UnlockedSprite", () => GiftGrounds.OpenDay);
        Pictures.Add("Sprites/DailyRewards/LockedSprite", () => GiftGrounds.LockedDay);
        Pictures.Add("Sprites/DailyRewards/UnlockedSpriteDay7", () => GiftGrounds.OpenWeekEnd);
        Pictures.Add("Sprites/DailyRewards/LockedSpriteDay7", () => GiftGrounds.LockedWeekEnd);
        Pictures.Add("Sprites/DailyRewards/UnlockedWatchWin", () => GiftGrounds.OpenRung);
        Pictures.Add("Sprites/DailyRewards/LockedWatchWin", () => GiftGrounds.LockedRung);
    }
}
