namespace Kerbstorm;

/// <summary>Lets the guide interrupt the menu with a notice. Whether it is due is for the caller to ask.</summary>
public sealed class ObleraNotificationManager : Element
{
    /// <summary>Called once, when the next notice has ended.</summary>
    public Action? completed;

    readonly Backdrop mask = new("Mask") { Solid = true, Active = false };

    public ObleraNotificationManager() => Add(mask);

    public static ObleraNotificationManager Instance => Scenes.Find<ObleraNotificationManager>(alsoHidden: true)!;

    /// <summary>Nothing can be pressed meanwhile.</summary>
    public void ShowWithDelay(string notificationId, float delay)
    {
        mask.Active = true;
        After(delay, () => ShowNotification(notificationId));
    }

    public void ShowNotification(string notificationId)
    {
        ToFront();
        if (GameData.GetAllObleraNotifications().Find(notice => notice.notificationId == notificationId) is not { } preset)
        {
            Complete();
            return;
        }
        PlayerProfile.AddShowedObleraNotificationId(notificationId);
        var popup = new ObleraNotificationPopup { OnCompleted = HandleCompleted };
        popup.SetSpeechPopup(preset.notificationSpeeches);
        Add(popup);
    }

    void HandleCompleted(ObleraNotificationPopup popup)
    {
        popup.Destroy();
        Complete();
    }

    void Complete()
    {
        mask.Active = false;
        var waiting = completed;
        completed = null;
        waiting?.Invoke();
    }
}
