namespace Kerbstorm;

public class BossPusNotificationMessage
{
    public string title = "";
    public string text = "";
}
