namespace Kerbstorm;

/// <summary>Looks whether a reminder brought the player back.</summary>
public sealed partial class GiftController : KeptService<GiftController>
{
    static GiftController() => Statics.EmptiedBy(() => checkedForResponded = calledOneTimeInLifeTimeRespondedNotifications = false);

    /// <summary>There is an answer that was not reported yet.</summary>
    public static bool checkedForResponded { get; set; }
    /// <summary>It was looked in this session.</summary>
    public static bool calledOneTimeInLifeTimeRespondedNotifications { get; set; }

    protected override void OnStarted() => CheckRespondedNotifications();

    protected override void OnFocus(bool gained)
    {
        if (gained && !AdvertisementController.inAd)
            CheckRespondedNotifications();
    }

    /// <summary>A pushed message comes up again as a notification of this device.</summary>
    public static void SetRemoteFireaseNotification(string title, string body)
    {
        const string Channel = "FirebaseAndroid";
        Notifications.Cancel(Channel);
        Notifications.Plan(Channel, title, body, Clock.Now.AddMinutes(2));
    }

    public static void CheckRespondedNotifications()
    {
        if (calledOneTimeInLifeTimeRespondedNotifications)
            return;
        calledOneTimeInLifeTimeRespondedNotifications = checkedForResponded = true;
        PlayerProfile.GetLastRespondedNotificationId = ""; // the game posts no reminders, so none can have opened it
    }
}
