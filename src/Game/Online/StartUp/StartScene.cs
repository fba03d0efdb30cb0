namespace Kerbstorm;

/// <summary>The first scene: the loading screen, its popups, and the services that stay for the rest of the run.</summary>
public static class StartScene
{
    public const string Name = "GameSyncorizeScene", Table = "SyncScene";

    /// <summary>Before all other scenes: a restart begins with the first.</summary>
    public static void Define()
    {
        Scenes.Define(Name, Build);
        Template.Add(SyncMessageBox.OfStartScene, () => new SyncMessageBox(inMenu: false));
        Template.Add(SyncMessageBox.OfMenu, () => new SyncMessageBox(inMenu: true));
        Template.Add(AdBanner.BlockerTemplate, () => new Backdrop("Blocker") { Solid = true, Lift = AdBanner.Lift });
    }

    internal static void AddServices(SceneObject scene)
    {
        Component[] services =
        [
            new LocalizationController { dontDestroyOnLoad = true }, new SoundController { dontDestroyOnLoad = true },
            new PlayFabLoginController(), new LeaderBoardController(), new FirebaseRealTimeDatabaseMethods(), new PlayfabTeamController(),
            new PlayfabTournamentsController(), new AdvertisementController(), new AdBanner(), new SmartLookStarter(), new GiftController(),
            new PerformanceManager(), new AdaptivePerformanceManager(),
        ];
        foreach (var service in services)
            scene.Add(new SceneObject(service.GetType().Name)).Attach(service);
        if (Scenes.Find<FirebaseAnalyticController>() == null)
            scene.Add(new SceneObject("Sessions")).Attach(new FirebaseAnalyticController());
    }

    static void Build(SceneObject scene)
    {
        ContentRules.ReportAtStart();
        AddServices(scene);
        scene.Add(new NotSavingNotice());
        var sync = new SyncController();
        var testBuild = new Label("TEST BUILD") { Top = 16, Height = 30, Style = Style.Tag, Colour = Tone.Action };
        scene.Add(new Element("Start")
        {
            Components = [sync],
            Children =
            [
                new MenuWarmUp(),
                sync.LoadingAnimation,
                testBuild,
                new SceneObject("Test build") { Components = [new DebugConsoleTestVersionToggler { ConsoleObjects = [testBuild] }] },
                sync.syncMessageBoxParent,
                sync.withoutLogin,
                sync.sureOverrideDatas,
                sync.tryAgainOverride,
                sync.areYouSure,
                sync.needInternet,
            ]
        });
    }
}
