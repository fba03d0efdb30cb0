namespace Kerbstorm;

/// <summary>Asks for catalogue and announcements ahead of need, which wakes a slow service.</summary>
public sealed class PlayfabLiveOpsController : KeptService<PlayfabLiveOpsController>
{
    protected override void AwakeSingleton() => GetClientTitleData();

    public static void GetClientTitleData()
    {
        PlayFabLoginController.Client?.ReadCatalog(null);
        PlayFabLoginController.Client?.ReadTitleData(null);
    }
}
