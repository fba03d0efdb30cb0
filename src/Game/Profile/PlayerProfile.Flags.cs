namespace Kerbstorm;

/// <summary>What the player has done or been shown.</summary>
public static partial class PlayerProfile
{
    const string Yes = "Yes", No = "No", DoubledCoinKey = "DoubledCoin", OpenedByNoticeKey = "appOpenedWithPushNotificationCount";

    /// <summary>Setting it always marks the first opening as over.</summary>
    public static bool IsFirstOpenGame { get => !Preferences.Has(C.IsFirstOpenGame); set => SetYes(C.IsFirstOpenGame, false); }
    /// <summary>Setting it always marks the tutorial as done.</summary>
    public static bool IsGameTutorialCompleted { get => Preferences.Has(C.IsGameTutorialCompleted); set => SetYes(C.IsGameTutorialCompleted, true); }
    public static bool IsGarageTutorialCompleted { get => IsYes(C.IsGarageTutorialCompleted, true); set => SetYes(C.IsGarageTutorialCompleted, value); }
    public static bool IsCollectTutorialCompleted { get => IsYes(C.CollectTutorailCompleted); set => SetYes(C.CollectTutorailCompleted, value); }
    public static bool IsMakeRaceTutorialCompleted { get => IsYes(C.IsMakeRaceTutorialCompleted); set => SetYes(C.IsMakeRaceTutorialCompleted, value); }

    public static bool IsProgressPopupTutorialCompleted
    {
        get => IsYes(C.IsProgressPopupTutorialCompleted);
        set => SetYes(C.IsProgressPopupTutorialCompleted, value);
    }

    /// <summary>The saved copy has it under its own key, too.</summary>
    public static bool IsCompletedFourthBoosterTutorial
    {
        get => IsYes(C.IsForthBooosterTutorialCompleted);
        set
        {
            SaveSystem.SetString(C.IsForthBooosterTutorialCompleted, value ? Yes : No);
            PackTutorial();
        }
    }

    public static bool IsLootSlotTutorialCompleted { get => IsYes(C.IsLootSlotTutorialCompleted); set => SetYes(C.IsLootSlotTutorialCompleted, value); }
    public static bool IsSwipeSlamTutorialCompleted { get => IsSet("isSwipeSlamTutorialCompleted"); set => Set("isSwipeSlamTutorialCompleted", value); }

    public static bool IsSwipeSlamTutorialCompleted_2
    {
        get => IsSet("isSwipeSlamTutorialCompleted_2");
        set => Set("isSwipeSlamTutorialCompleted_2", value);
    }

    public static bool IsRageUseTutorialCompleted { get => IsSet("isRageUseTutorialCompleted"); set => Set("isRageUseTutorialCompleted", value); }

    public static bool HasMetSideButtons { get => IsSet("hasMetSideButtons"); set => Set("hasMetSideButtons", value); }

    /// <summary>The choice of the first car is due.</summary>
    public static bool ShowSelectedFirstCar { get => IsSet("showSelectedFirstCar"); set => Set("showSelectedFirstCar", value); }
    public static bool IsUsedShowRoomUseButton { get => IsSet("isUsedShowRoomUseButton"); set => Set("isUsedShowRoomUseButton", value); }
    public static bool ShowedBuyNoMoreAdPopup { get => IsSet("NoMoreAdPopupShowed"); set => Set("NoMoreAdPopupShowed", value); }
    public static bool IsShowedAppRateMessageEvent { get => IsSet("RatePopupShowed"); set => Set("RatePopupShowed", value); }
    public static bool IsAndroidAppRated { get => IsSet(C.AndroidAppRated); set => Preferences.Set(C.AndroidAppRated, value); }
    public static bool IsShowShopReview { get => IsOne(C.IsShowShopReview, true); set => Set(C.IsShowShopReview, value); }
    public static bool IsShowGiftTime { get => IsOne(C.ShowGiftTime, true); set => Set(C.ShowGiftTime, value); }
    public static bool InstantWelcome { get => IsSet("instantWelcomeGived"); set => Set("instantWelcomeGived", value); }
    public static bool IsWelcomeCarClaimed { get => IsOne("isWelcomeCarClaimed"); set => Set("isWelcomeCarClaimed", value); }
    public static bool WelcomeChestGived { get => IsOne("welcomeChestGived", true); set => Set("welcomeChestGived", value); }
    public static bool IsInstantPriceExplained { get => IsSet("isInstantPriceExplained"); set => Set("isInstantPriceExplained", value); }
    public static bool IsInstantBoosterSignShowed { get => IsSet(C.IsInstantBoosterSignShowed); set => Set(C.IsInstantBoosterSignShowed, value); }

    /// <summary>The coins of the last race were doubled.</summary>
    public static bool CoinDouble
    {
        get => IsOne(DoubledCoinKey);
        set
        {
            Preferences.Set(DoubledCoinKey, value);
            PackTutorial();
        }
    }

    public static List<string> GetShowedObleraNotificationIds =>
        Preferences.Has(C.ObleraShowedNotificationIds) ? Ids(C.ObleraShowedNotificationIds, '_') : [];
    public static bool IsObleraCompletedNotification(string notificationId) => GetShowedObleraNotificationIds.Contains(notificationId);

    public static void AddShowedObleraNotificationId(string notificationId)
    {
        var shown = GetShowedObleraNotificationIds;
        if (!shown.Contains(notificationId))
            SaveSystem.SetString(C.ObleraShowedNotificationIds, string.Join('_', shown.Append(notificationId)));
    }

    /// <summary>Her greeting is due.</summary>
    public static bool ShowObleraWelcomeMessage { get => IsSet("ShowObleraWelcomeMessage"); set => Preferences.Set("ShowObleraWelcomeMessage", value); }

    /// <summary>Her speech about the boss leagues is due.</summary>
    public static bool ShowObleraWelcomeBossesMessage
    {
        get => IsSet("ShowObleraWelcomeBossesMessage");
        set => Preferences.Set("ShowObleraWelcomeBossesMessage", value);
    }

    public static string GetLastRespondedNotificationId
    {
        get => Preferences.Text("lastRespondedNotificationId");
        set => Preferences.Set("lastRespondedNotificationId", value);
    }

    public static int AppOpenedWithPushNotificationCount { get => Preferences.Int(OpenedByNoticeKey); set => SaveSystem.SetInt(OpenedByNoticeKey, value); }

    static bool IsSet(string key) => Preferences.Flag(key);
    static bool IsOne(string key, bool otherwise = false) => Preferences.Int(key, otherwise ? 1 : 0) == 1;
    static void Set(string key, bool value) => SaveSystem.SetInt(key, value ? 1 : 0);

    static bool IsYes(string key, bool otherwise = false) => Preferences.Text(key, otherwise ? Yes : No) == Yes;

    /// <summary>These flags reach the saved copy together, in one packed text.</summary>
    static void SetYes(string key, bool value)
    {
        Preferences.Set(key, value ? Yes : No);
        PackTutorial();
    }

    static void PackTutorial() => SaveSystem.SetString(SpecificKeys.TutorialSpecificKey, CloudZip.ZippedTutorialData(), appendSing: false);
}
