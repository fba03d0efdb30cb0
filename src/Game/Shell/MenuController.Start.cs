namespace Kerbstorm;

/// <summary>How the menu begins: with the first race for a new player, with the hub for everybody else.</summary>
public partial class MenuController
{
    static MenuController() => Statics.EmptiedBy(() => sendPassSuccesfullEvent = false);

    /// <summary>The menu comes from the start, not from a race.</summary>
    public static bool sendPassSuccesfullEvent { get; set; }

    /// <summary>Earlier versions ended the first open without any lesson, so that mark alone does not tell.</summary>
    static bool IsFirstRaceToCome =>
        !PlayerProfile.IsGameTutorialCompleted && (PlayerProfile.RaceCount == 0 || PlayerProfile.IsFirstOpenGame);

    protected override void OnStarted()
    {
        FirebaseAnalyticController.gameContext = "menuScene";
        SoundController.Instance.SetGameMusicState(true);
        Time.Scale = 1;

        // A race that was quit, or a show that was cut short, leaves these set.
        GameController.IsRaceAfterTutorial = false;
        NotifyController.activateAcceptButton = false;

        StartView();
        MissionController.StartWatchingTheDay(); // after the queue was built: it may add a chest with its message
        if (sendPassSuccesfullEvent)
            SyncController.ReportStep(5, "pass_menu_completed", completed: true);
        sendPassSuccesfullEvent = false;
    }

    public void StartView()
    {
        if (PlayerProfile.IsFirstOpenGame)
            PlayerProfile.IsShowGiftTime = false;
        if (IsFirstRaceToCome)
        {
            NotifyController.messagesInit = true; // the first race queues all that follows it
            Lessons().StartTutorialCarSelectModeCoroutine();
            return;
        }
        if (PlayerProfile.IsFirstOpenGame || RaceSettings.IsTutorial)
        {
            PlayerProfile.RaceCount = 0;
            SavePlayerNickNameAndFlag(PlayerProfile.NickNameWithId, PlayerProfile.FlagName);
        }
        StartScreen();
    }

    public void StartScreen()
    {
        if (!PlayerProfile.IsNameSuccesfullChangedOnPlayfab)
            PlayFabLoginController.SetDisplayNameForPlayer(PlayerProfile.NickNameWithId, true);
        CardRates.Follow();
        PlayerProfile.RecallInvitations();
        NotifyController.InitCurrentMessages();
        RegimeProfile.FollowMovedLevels(GameData.StreetRegimeId);
        Purse.Fill();
        gamepPlayScreen.Active = true;
        SkipPlayScreen();
        Run(PrepareShop());
        GarageScreen.MakePicturesAhead();
        ListenInternetConnection();
    }

    public void SavePlayerNickNameAndFlag(string nickName, string flagName)
    {
        TutorialMemory.IsGameInTutorial = false;
        TutorialMemory.TutorialName = "";
        PlayerProfile.NickNameWithId = nickName;
        PlayerProfile.FlagName = flagName;
        PlayFabLoginController.SetDisplayNameForPlayer(nickName, false);
        PlayerProfile.IsNameChanged = false;
        PlayerProfile.ShowChangeName = true;
        PlayerProfile.IsGarageTutorialCompleted = false;
        if (!RaceSettings.IsTutorial)
            PlayFabLoginController.CheckOldUserName();
        RaceProfile.DeleteRaceSettingsSetup("StreetRegime", GameData.GetLeagues().LeagueDatas[0]);
        RaceSettings.IsTutorial = false;
        PlayerProfile.IsFirstOpenGame = false;
    }

    public void ListenInternetConnection()
    {
        PlayFabLoginController.HandleInternetConnectionStatus -= HandleFailedInternetConnection;
        PlayFabLoginController.HandleInternetConnectionStatus += HandleFailedInternetConnection;
    }

    public void HandleFailedInternetConnection(bool reachable)
    {
        if (!reachable)
            OnPressedSyncGameButton();
    }

    IEnumerator<Wait> PrepareShop()
    {
        yield return Wait.Until(() => AppPurchaseController.IsCatalogInitiliazed);
        yield return Run(Screen<ShopScreen>().InitShopScreen());
    }
}
