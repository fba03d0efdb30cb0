namespace Kerbstorm;

public sealed class ObleraNotificationManager : Singleton<ObleraNotificationManager>
{
    public Action? completed;

    public void ShowWithDelay(string notificationId, float seconds) => After(seconds, () => completed?.Invoke());

    protected override void AwakeSingleton() { }
}
