namespace Kerbstorm;

public class AppRateMessageEvent : MessageEvent
{
    public override bool CanShow() => true;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        if (PlayerProfile.RaceCount > 0 && !PlayerProfile.IsShowedAppRateMessageEvent)
            NoteFirstTime();
        if (PlayerProfile.RaceCount > 0 && !PlayerProfile.IsAndroidAppRated)
            overlay.Show(overlay.Make<AndroidRateUsPopup>(AndroidRateUsPopup.Path));
        else
            overlay.SkipNewNonCollectableMessage(null, false);
    }

    static void NoteFirstTime()
    {
        PlayerProfile.IsShowedAppRateMessageEvent = true;
        RegimeSelect.playButtonPressedAfter = true;
        FirebaseAnalyticController.SendLogEvent(
            FirebaseAnalyticController.Ftue,
            addDuration: true,
            ("tutorial_nb", 5),
            ("tutorial_name", "Rate_First"),
            ("tutorial_step_nb", 1),
            ("tutorial_step_name", "Rate_Popup"),
            ("tutorial_end", true));
    }
}
