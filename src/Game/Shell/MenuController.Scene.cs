namespace Kerbstorm;

/// <summary>What stands in the menu's scene.</summary>
public partial class MenuController
{
    public const string SceneName = "MenuScene";

    readonly Element screenLayer = new("Screens"), barLayer = new("Bars");

    /// <summary>The screens and their bars. What is added here lies in front of both.</summary>
    public readonly Element gamepPlayScreen = new("Menu");

    /// <summary>For popups that the player opens. The messages lie in front of them.</summary>
    public readonly Element lootSelectionMode = new("Popups");

    public readonly NotifyPopupController notifyPopup = new() { Active = false };

    /// <summary>For questions that the view of a message may ask, too.</summary>
    public readonly Element questionLayer = new("Questions");

    public readonly Element flyInLayer = new("FlyIns");
    public readonly Element requestLayer = new("Requests");
    public readonly Element guideLayer = new("Guide");

    public readonly List<BaseScreen> screens = [];

    public PlayScreen playScreen => Screen<PlayScreen>();
    public RaceSetupScreen raceSetupScreen => Screen<RaceSetupScreen>();
    public MissionsScreen MissionsScreen => Screen<MissionsScreen>();
    public RaceTypeSelectionScreen raceTypeSelectionScreen { get; private set; } = null!;

    public TopHeader topHeader { get; private set; } = null!;
    public BottomHeader bottomHeader { get; private set; } = null!;
    public Element profileBar => topHeader.profileBar;
    public Pressable profileBadgetButton => topHeader.Profile;
    public Pressable settingsButton => topHeader.settingsButton;

    public TutorialCarSelectMode tutorialCarSelectMode { get; private set; } = null!;

    /// <summary>Right after the start's scene: the menu is known by its place, too.</summary>
    public static void Define() => Scenes.Define(SceneName, scene => new MenuController().Build(scene));

    IEnumerable<float> Build(SceneObject scene)
    {
        Action[] pieces =
        [
            () => AddLayers(scene),
            AddScreen<PlayScreen>,
            AddScreen<ShopScreen>,
            AddScreen<GarageScreen>,
            AddScreen<ShowRoomScreen>,
            AddScreen<MissionsScreen>,
            AddScreen<LuckyWheelScreen>,
            AddScreen<TeamScreen>,
            AddScreen<TournamentScreen>,
            AddScreen<LeaderboardScreen>,
            AddScreen<RaceSetupScreen>,
            () => raceTypeSelectionScreen = Hidden(screenLayer, new RaceTypeSelectionScreen()),
            AddBars,
            AddFlyIns,
            AddRequestBar,
            AddGuide,
        ];
        foreach (var (index, add) in pieces.Index())
        {
            add();
            yield return (index + 1f) / pieces.Length;
        }
    }

    void AddLayers(SceneObject scene)
    {
        scene.Attach(this);
        scene.Attach(new UserPropertySender());
        scene.Attach(new RewardController());
        scene.Add(new SceneObject("App") { Components = [new GameManager()] });
        gamepPlayScreen.Add(screenLayer);
        gamepPlayScreen.Add(barLayer);
        Element[] backToFront =
        [
            gamepPlayScreen, lootSelectionMode, notifyPopup, questionLayer, flyInLayer, requestLayer, guideLayer,
        ];
        foreach (var layer in backToFront)
            scene.Add(layer);
    }

    void AddScreen<T>() where T : BaseScreen, new() => screens.Add(Hidden(screenLayer, new T()));

    void AddBars()
    {
        bottomHeader = Hidden(barLayer, new BottomHeader(this));
        topHeader = Hidden(barLayer, new TopHeader(this));
    }

    void AddFlyIns()
    {
        var starChest = playScreen.regimeSelect.StarChest;
        flyInLayer.Add(new CoinAnimator { ribbonCoinTargetTransfomr = topHeader.Coins.Sign });
        flyInLayer.Add(new VisualRewardsManager
        {
            coinTarget = topHeader.Coins.Sign,
            diamondTarget = topHeader.Diamonds.Sign,
            garageTarget = bottomHeader.GarageButton,
            starTarget = starChest.chestImage,
            chest = starChest.chestImage,
        });
    }

    void AddRequestBar() => requestLayer.Add(new RequestLoadingUI());

    void AddGuide()
    {
        tutorialCarSelectMode = Hidden(guideLayer, new TutorialCarSelectMode());
        guideLayer.Add(new ToolTipsController());
        guideLayer.Add(new ObleraNotificationManager());
    }

    static T Hidden<T>(Element layer, T element) where T : SceneObject
    {
        element.Active = false;
        return layer.Add(element);
    }
}
