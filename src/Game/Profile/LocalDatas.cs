namespace Kerbstorm;

/// <summary>What a full upload sends beside the keys that were mirrored one by one.</summary>
static class LocalDatas
{
    const string Street = GameData.StreetRegimeId;

    /// <summary>Sent if this device holds them, however they came into its store.</summary>
    public static readonly string[] Keys =
    [
        "MissionGivedRewardCount", "starter_pack_given", "IsInstantBoosterSignShowed", "welcomeChestGived",
        "Star", "Coin", "Diamond", "NickName", "FlagName", "EarnedCoin", "SpentCoin", "InstantBoosterCount", "PerfectLaunchBoosterCount",
        Street + "RegimeOpened", Street + "_regime_trophy", Street + "_reace_level", Street + "ReachedRegimeLevel", Street + "_troph_xp_value_gained",
        "RACECOUNT", "FIRSTWINCOUNT", "SECONDWINCOUNT", "THIRDWINCOUNT", "ProgressClaimed", "MCoin", "MStar",
        SpecificKeys.MissionSpecificKey, "missionKeyCount", "missionKeyRewardCount", "IsDefaultMissionsUsed",
        "is_show_shop_review", "TotalSecondInTutorial", "BattlePassLegendRewardIndexs", "LuckyWheelNeededSpinDiamondAmount", "LuckyWheelResetTime",
        "LuckyWheelSpinOwed",
        "RatePopupShowed", "TargetLeagueComplete", "TargetCompleteLeagueIndex", "CompletedBossLeagueIds", "ObleraShowedNotificationIds",
        C.VipCycleDate, C.VipCycleNumberConstant, C.AnyConsumablePurchased,
    ];

    /// <summary>The packed lists as they stand now: not every change of a list is packed at once.</summary>
    public static (string Key, string Text)[] PackLists() =>
    [
        (SpecificKeys.TutorialSpecificKey, CloudZip.ZippedTutorialData()),
        (SpecificKeys.CarsSpecificKey, PlayerProfile.GetSaveStringOfCars(GameData.AllPlayerCarData)),
        (SpecificKeys.BoostersSpecificKey, PlayerProfile.GetSaveStringOfBoosters(GameData.AllPlayerAbilityDatas)),
        (SpecificKeys.LootsSpecificKey, LootProfile.GetLootSaveString(LootProfile.GetAllLoots())),
        (SpecificKeys.StarLootSpecificKey, LootProfile.GetZippedStarLoots()),
    ];
}
