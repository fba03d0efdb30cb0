namespace Kerbstorm;

/// <summary>Where the menu takes over from the start of the game, and how it watches the connection.</summary>
public partial class MenuController
{
    static MenuController() => Statics.EmptiedBy(() => sendPassSuccesfullEvent = false);

    /// <summary>The menu comes from the start, not from a race.</summary>
    public static bool sendPassSuccesfullEvent { get; set; }

    protected override void OnStarted()
    {
        if (sendPassSuccesfullEvent)
        {
            SyncController.ReportStep(5, "pass_menu_completed", completed: true);
            if (PlayerProfile.IsFirstOpenGame)
                PlayerProfile.IsFirstOpenGame = false;
        }
        sendPassSuccesfullEvent = false;
        FirebaseAnalyticController.gameContext = "menuScene";
        ListenInternetConnection();
    }

    protected override void OnDestroyed() => PlayFabLoginController.HandleInternetConnectionStatus -= OnConnectionChecked;

    public void ListenInternetConnection()
    {
        PlayFabLoginController.HandleInternetConnectionStatus -= OnConnectionChecked;
        PlayFabLoginController.HandleInternetConnectionStatus += OnConnectionChecked;
    }

    void OnConnectionChecked(bool reachable)
    {
        if (reachable)
            return;
        PlayFabLoginController.HandleInternetConnectionStatus -= OnConnectionChecked;
        var popup = GameData.GetObjectFromResources(SyncMessageBox.OfMenu)!.Make<SyncMessageBox>();
        popup.SetStateOfCLoseButton(false);
        popup.Active = true;
    }
}
