namespace Kerbstorm;

/// <summary>
/// Milestones by which the maker of a game learns what its advertising brought. There is no service behind it, so nothing
/// is started and nothing answers: they go to the <see cref="EventRecord"/>, all values as texts.
/// </summary>
public static class AppFlyerController
{
    public static string DevKey => Session.Settings.AttributionKey;
    public static string AppId => Session.Settings.AttributionAppId;

    public static void SendShowRewarded(string rewardedType, int showedCount) =>
        EventRecord.Add("af_ad_rewarded_show", ("af_description", rewardedType), ("af_quantity", $"{showedCount}"));

    public static void SendIntersitialShow(int showedCount) => EventRecord.Add("af_ad_interstitial_show", ("af_quantity", $"{showedCount}"));

    public static void LevelAchievedEvent(int completedLevel, string regimeID) =>
        EventRecord.Add("af_level_achieved", ("af_level", $"{completedLevel}"), ("af_score", $"{PlayerProfile.GetMemoryXpOfRegime(regimeID).Value}"));

    public static void SendTutorialCompletedEvents(string tutorialName, string tutorialID, bool completed) =>
        EventRecord.Add("af_tutorial_completion", ("af_success", completed ? "true" : "false"), ("af_content", tutorialName), ("af_tutorial_id", tutorialID));

    public static void LevelCompletedEvent(int level, string raceType, int earnedXp) =>
        EventRecord.Add("af_level_completion", ("af_level", $"{level}"), ("af_param_1", raceType), ("af_param_2", $"{earnedXp}"));

    public static void onConversionDataSuccess(string conversionData) => Log.Debug($"{nameof(onConversionDataSuccess)}: {conversionData}");
    public static void onConversionDataFail(string error) => Log.Debug($"{nameof(onConversionDataFail)}: {error}");
    public static void onAppOpenAttribution(string attributionData) => Log.Debug($"{nameof(onAppOpenAttribution)}: {attributionData}");
    public static void onAppOpenAttributionFailure(string error) => Log.Debug($"{nameof(onAppOpenAttributionFailure)}: {error}");
}
