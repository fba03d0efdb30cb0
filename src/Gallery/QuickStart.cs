using static Kerbstorm.PlayFabLoginController;

namespace Kerbstorm;

/// <summary>What the start of the game leaves for the menu, without its screen and its waits. This device's progress counts.</summary>
public static class QuickStart
{
    const float Stride = .25f, Patience = 10;

    /// <summary>Makes the services, signs in, and reads catalogue, tables, team, tournament and boards.</summary>
    public static void SignIn()
    {
        StartScene.AddServices(Scenes.Current);
        VipSubscriptionController.CreateVipSubscriptionController();
        FirebaseAbController.InitAbTest();
        PlayfabCloudStorageController.IsSettled = false;
        AppPurchaseController.permission = true;
        bool? isSignedIn = null;
        LoginWithOSDeviceId(_ => isSignedIn = true, _ => isSignedIn = false);
        WaitFor(() => isSignedIn != null);
        if (isSignedIn != true)
            return;
        SendProgress();
        ReadService();
    }

    /// <summary>As if this run had made its offers already.</summary>
    public static void SilenceOffers()
    {
        ShopProfile.messageGived = true;
        GameManager.showedRatePopup = true;
        VipSubscriptionController.Instance.StartSubscriptionEvents(null);
        NotifyController.messages.RemoveAll(message => message is VipChanceMessageEvent);
    }

    /// <summary>When this returns the menu has started.</summary>
    public static void LoadMenu()
    {
        Scenes.Load(MenuController.SceneName);
        Host.Advance(0);
        Host.Advance(0);
    }

    /// <summary>A new player with the first car, whose stars are about to bring the first chest.</summary>
    public static void OpenMenuAtThirdStar()
    {
        SignIn();
        PlayerProfile.IsGameTutorialCompleted = true;
        FirstCar.Grant(FirstCar.Choices()[0]);
        PlayerProfile.MemoryStar = 3;
        LoadMenu();
    }

    static void SendProgress()
    {
        bool isSent = false;
        LoggedStatusOfPlayFab = true;
        PlayfabCloudStorageController.IsSettled = true;
        PlayfabCloudStorageController.SendAllDatasToPlayfab(() => isSent = true, () => isSent = true);
        SetDisplayNameForPlayer(PlayerProfile.NickNameWithId, false);
        LeaderBoardController.SendDataToTrophyLeaderboard(RegimeProfile.GetRegimeTrophy(GameData.StreetRegimeId));
        LeaderBoardController.SendDataToCoinLeaderboard(PlayerProfile.EarnedCoin);
        WaitFor(() => isSent);
    }

    static void ReadService()
    {
        bool isAnnounced = false;
        PlayfabCloudStorageController.RefreshCatologItems();
        FirebaseRealTimeDatabaseMethods.InitFirebase();
        PlayfabTeamController.StartInitTeamOfPlayer();
        PlayfabTournamentsController.Instance.Run(PlayfabTournamentsController.StartInitCoroutine());
        LeaderBoardController.InitLeaderboards();
        new SyncController().InitRemoteDatas(() => isAnnounced = true);
        WaitFor(() => isAnnounced && AppPurchaseController.IsCatalogInitiliazed && PlayfabTeamController.TeamReadEnded);
        WaitFor(() => PlayfabTournamentsController.TournamentControllerInitiliazed || !PlayfabTournamentsController.IsOpenToPlayer);
    }

    static void WaitFor(Func<bool> holds)
    {
        for (float waited = 0; waited < Patience && !holds(); waited += Stride)
            Host.Frame(Stride);
    }
}
