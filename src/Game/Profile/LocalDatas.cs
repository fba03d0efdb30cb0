namespace Kerbstorm;

/// <summary>
/// What a full upload sends beside the keys that were mirrored one by one. Each group only adds its keys to the upload,
/// which then leaves in one call.
/// </summary>
static class LocalDatas
{
    const string Street = GameData.StreetRegimeId;

    public static void SendAllGroups()
    {
        SendTutorialDatas();
        SendCarDatas();
        SendBoosterDatas();
        SendLootDatas();
        SendProfileDatas();
        SendRegimeDatas();
        SendRaceStates();
        SendStarLoots();
        SendMemoryDatas();
        SendMissionDatas();
        SendShopDatas();
        SendProgressClaimedDatas();
        SendLuckyWheelDatas();
        SendCompletedLeaguesValues();
    }

    public static void SendTutorialDatas()
    {
        Pack(SpecificKeys.TutorialSpecificKey, CloudZip.ZippedTutorialData());
        Add(C.IsInstantBoosterSignShowed, "welcomeChestGived");
    }

    public static void SendCarDatas()
    {
        Pack(SpecificKeys.CarsSpecificKey, PlayerProfile.GetSaveStringOfCars(GameData.AllPlayerCarData));
        Add(CardRates.Key);
    }

    public static void SendBoosterDatas() =>
        Pack(SpecificKeys.BoostersSpecificKey, PlayerProfile.GetSaveStringOfBoosters(GameData.AllPlayerAbilityDatas));

    public static void SendLootDatas() =>
        Pack(SpecificKeys.LootsSpecificKey, LootProfile.GetLootSaveString(LootProfile.GetAllLoots()));

    public static void SendProfileDatas()
    {
        Add(C.STAR, C.COIN, C.Diamond, C.NICKNAME, C.FLAGNAME);
        Add(C.EarnedCoin, C.SpentCoin, C.InstantBoosterCount, C.PerfectLaunchBoosterCount);
    }

    public static void SendRegimeDatas()
    {
        Add(Street + "RegimeOpened", Street + "_regime_trophy");
        Add(Street + "_reace_level", Street + RegimeProfile.ReachedLevelRegimeLevel);
    }

    public static void SendRaceStates() => Add(C.RaceCount, C.FirstWinCount, C.SecondWinCount, C.ThirdWinCount);

    public static void SendStarLoots() => Pack(SpecificKeys.StarLootSpecificKey, LootProfile.GetZippedStarLoots());

    public static void SendMemoryDatas() => Add(C.MCoin, C.MStar, $"{Street}_{C.TrophyXpValueVariable}");

    public static void SendMissionDatas()
    {
        Pack(SpecificKeys.MissionSpecificKey, MissionProfile.GetZippedMissions());
        Add(MissionProfile.MissionKeyCountConstant, MissionProfile.MissionKeyRewardCount);
        Add(MissionProfile.MissionGivedRewardCountConstant, MissionProfile.IsDefaultMissionUsedKey);
    }

    public static void SendShopDatas()
    {
        Add("starter_pack_given", C.IsShowShopReview, "TotalSecondInTutorial");
        Add(C.VipCycleDate, C.VipCycleNumberConstant, C.AnyConsumablePurchased, Purse.Key);
    }

    public static void SendProgressClaimedDatas() => Add(C.BattlePassLegendRewardIndexs, RegimeTrophyPreset.ProgressClaimed);

    public static void SendLuckyWheelDatas() =>
        Add("LuckyWheelNeededSpinDiamondAmount", "LuckyWheelResetTime", "LuckyWheelSpinOwed", "RatePopupShowed");

    public static void SendCompletedLeaguesValues()
    {
        Add(PlayerProfile.TargetLeagueKey, PlayerProfile.TargetWinsKey);
        Add(PlayerProfile.CompletedBossLeagueIds, C.ObleraShowedNotificationIds);
        Add(PlayerProfile.InvitingBossKey, C.SentInvitedMessageOfBossesLeagueIds);
    }

    /// <summary>The list as it stands now: not every change of a list is packed at once.</summary>
    static void Pack(string key, string text)
    {
        Preferences.Set(key, text);
        Add(key);
    }

    /// <summary>Those that this device holds, however they came into its store.</summary>
    static void Add(params string[] keys)
    {
        foreach (string key in keys.Where(Preferences.Has))
            PlayfabCloudStorageController.Mirror(key);
    }
}
