namespace Kerbstorm;

/// <summary>Adverts that pay.</summary>
public sealed partial class AdvertisementController
{
    const float OverlaySeconds = 2;

    /// <summary>Which kind is waiting for its reward.</summary>
    static bool rewardCoin, rewardedCarAd, rewardQualify;

    /// <summary>The handlers of the three kinds. Each is called once and then forgotten.</summary>
    static Action? CoinRewardSuccesfullEvent, OnSuccesfullCompletedRewardedCardAd, RewardQualify;

    /// <summary>How much the break in view was said to bring; 0: nobody has said.</summary>
    public static int RewardAmount { get; private set; }

    /// <summary>Stays until an offer brings another.</summary>
    static PlayfabReportObject? CurrentPlayfabReportObject;

    public static string? RewardedAdEventName { get; private set; }
    /// <summary>How many were asked for in this run, by event name.</summary>
    public static Dictionary<string, int> showedRewardedAdsData { get; } = [];

    public static bool IsRewardedVideoAvailable() => IsReadyOrLoad(Instance.rewarded);
    public static void LoadRewardedAd() => Instance.rewarded.Load();

    /// <summary>Shows a break that pays. Whether one is ready is for the screen to ask first, and to tell the player.</summary>
    /// <param name="reward">The word with which it is reported, and by which <see cref="BreakReward"/> knows its picture.</param>
    /// <param name="earned">Books the reward. Called once, if the break is seen to its end.</param>
    /// <param name="amount">What the player is told to get of the reward, where that is known.</param>
    public static void ShowBreak(BreakPlace place, string reward, Action earned, int amount = 0)
    {
        RewardAmount = amount;
        CurrentPlayfabReportObject = place.Report ?? CurrentPlayfabReportObject;
        switch (place.Kind)
        {
            case BreakKind.Card:
                OnSuccesfullCompletedRewardedCardAd = earned;
                ShowRewardedCardAd(place.EventName, place.Screen, reward);
                break;
            case BreakKind.Coin:
                CoinRewardSuccesfullEvent = earned;
                ShowRewardedCoinAd(place.EventName, place.Screen, reward);
                break;
            case BreakKind.Qualify:
                RewardQualify = earned;
                ShowRewardedQualify(place.EventName, place.Screen, reward);
                break;
        }
    }

    static void ShowRewardedCoinAd(string eventName, string triggeredPlace, string reward) =>
        ShowRewarded(ref rewardCoin, eventName, triggeredPlace, reward);
    static void ShowRewardedCardAd(string eventName, string triggeredPlace, string reward) =>
        ShowRewarded(ref rewardedCarAd, eventName, triggeredPlace, reward);
    static void ShowRewardedQualify(string eventName, string triggeredPlace, string reward) =>
        ShowRewarded(ref rewardQualify, eventName, triggeredPlace, reward);

    public static void UpdatedShowedRewardedData(string eventName) =>
        showedRewardedAdsData[eventName] = showedRewardedAdsData.GetValueOrDefault(eventName) + 1;

    static void ShowRewarded(ref bool kind, string eventName, string place, string reward)
    {
        AdBanner.SpawnRewardedAdBanner(OverlaySeconds, null);
        UpdatedShowedRewardedData(eventName);
        Begin(place, reward);
        RewardedAdEventName = eventName;
        kind = true;
        SettingsProfile.AnnounceSound(false, false);
        SoundController.Instance.SetGameMusicState(false); // the music of the menu does not listen to that
        AppFlyerController.SendShowRewarded(eventName, showedRewardedAdsData[eventName]);
        Instance.rewarded.Show();
    }

    void OnRewardedAdLoadedEvent() => retryAttempt = 0;
    void OnRewardedAdLoadFailedEvent() => LoadAgain(rewarded, ++retryAttempt);
    public static void OnRewardedAdClickedEvent(AdInfo ad) => ReportClick(ad, Rewarded);

    static void OnRewardedAdDisplayedEvent(AdInfo ad)
    {
        ReportToService();
        ReportShown(ad, Rewarded);
        if (RewardedAdEventName != null)
            AnalyticController.AdCompleted(RewardedAdEventName);
    }

    static void OnRewardedAdFailedToDisplayEvent(string reason, AdInfo ad)
    {
        inAd = rewardCoin = rewardedCarAd = rewardQualify = false;
        ReportFailure(ad, Rewarded, reason);
        RestoreSound();
        if (RewardedAdEventName != null)
            AnalyticController.AdCancelled(RewardedAdEventName);
        LoadRewardedAd();
    }

    static void OnRewardedAdReceivedRewardEvent(AdInfo ad)
    {
        inAd = false;
        Report("AdComplete", ad, ("revenue", ad.Revenue), ("ad_type", Rewarded), ("ad_unit_id", ad.UnitId), ("ad_impression_id", ad.CreativeId),
            ("duration", duration));
        RestoreSound();
        ReportToService();
        SoundController.Instance.adRewardAudioSource.Play();
        if (rewardedCarAd)
        {
            OnSuccesfullCompletedRewardedCardAd?.Invoke();
            OnSuccesfullCompletedRewardedCardAd = null;
        }
        if (rewardQualify)
        {
            RewardQualify?.Invoke();
            RewardQualify = null;
        }
        if (rewardCoin)
        {
            FirebaseAnalyticController.ResourceChange("coin", 0, PlayerProfile.Coin, "coinAd"); // what it pays is reported where that is booked
            CoinRewardSuccesfullEvent?.Invoke();
            CoinRewardSuccesfullEvent = null;
        }
        rewardCoin = rewardedCarAd = rewardQualify = false;
    }

    static void OnRewardedAdHiddenEvent(AdInfo ad)
    {
        if (rewardCoin || rewardedCarAd || rewardQualify)
            ForgetReward(); // closed early: the next advert must not pay for this one
        RestoreSound();
        LoadRewardedAd();
    }

    public static void OnRewardedAdRevenuePaidEvent(AdInfo? ad)
    {
        if (ad == null)
        {
            Log.Warning("Revenue was reported without its advert.");
            return;
        }
        foreach (var name in (string[])["custom_ad_impression", "ad_impression"])
            FirebaseAnalyticController.SendLogEvent(name, ("ad_platform", AdUnit.Platform), ("ad_source", ad.Network), ("ad_unit_name", ad.UnitId),
                ("ad_format", ad.Format), ("currency", "USD"), ("value", ad.Revenue));
    }

    static void ForgetReward()
    {
        inAd = rewardCoin = rewardedCarAd = rewardQualify = false;
        CoinRewardSuccesfullEvent = OnSuccesfullCompletedRewardedCardAd = RewardQualify = null;
    }

    static void ReportToService()
    {
        if (CurrentPlayfabReportObject is { } report)
            PlayFabLoginController.SendToPlayfabRewardedAddEvent("End", report.PlacementId, report.RewardId);
    }
}
