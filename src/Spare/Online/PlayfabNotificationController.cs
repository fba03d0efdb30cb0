namespace Kerbstorm;

/// <summary>Calls whose answers nobody waits for.</summary>
public static class PlayfabNotificationController
{
    public static void ExecuteLeaderBoardAwardScript() => PlayFabLoginController.Client?.CallFunction("ChallengePlayer", null);
    public static void GetCoinFromPlayfab() => PlayFabLoginController.Client?.ReadInventory();
}
