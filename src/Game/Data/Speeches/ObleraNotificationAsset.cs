namespace Kerbstorm;

/// <summary>Something Oblera explains once.</summary>
public class ObleraNotificationAsset : Asset
{
    public string notificationId = "";
    public List<SpechData> notificationSpeeches = [];
}
