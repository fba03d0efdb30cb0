namespace Kerbstorm;

/// <summary>A car can be collected from now on.</summary>
public class CarOpenedMessage : MessageEvent
{
    public string carId = "";

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = overlay.Make<UnLockedCarMessageView>(UnLockedCarMessageView.Path);
        view.SetUnLockedCarView(carId);
        overlay.Show(view);
        if (PlayerProfile.IsObleraCompletedNotification(GameData.ObleraUnlockedNewCarNotificationId))
            return;
        view.CloseButtons();
        var guide = ObleraNotificationManager.Instance;
        guide.completed = view.WhileAlive(view.OpenButtons);
        guide.ShowWithDelay(GameData.ObleraUnlockedNewCarNotificationId, 2);
    }
}
