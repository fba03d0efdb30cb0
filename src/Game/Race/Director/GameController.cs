namespace Kerbstorm;

/// <summary>The director of a race: it builds the cars, counts down, and leads the race to its end.</summary>
public partial class GameController : Component
{
    static GameController() => Statics.EmptiedBy(() =>
    {
        IsRaceAfterTutorial = false;
        firstNormalRace = false;
        PlayerEliminated = null;
        Instance = null!;
        RaceEntity = null!;
    });

    /// <summary>The race is the free lap after the film. The result screen reads and clears it.</summary>
    public static bool IsRaceAfterTutorial;
    /// <summary>The player is out of an elimination race.</summary>
    public static event Action? PlayerEliminated;
    public static GameController Instance { get; private set; } = null!;
    public static BaseRaceEntity RaceEntity { get; private set; } = null!;
    public static bool firstNormalRace;

    public static RaceEntity Standings => (RaceEntity)RaceEntity;
    public static CarController PlayerCar => Instance.m_PlayerCar;
    public static List<CarController> AllCars => Instance.m_AllCars;
    public static Racer RacerOf(CarController car) => Instance.CarDictionary.First(pair => pair.Value == car).Key;
    public static bool RaceIsEnded => Instance.m_GameIsEnded;
    public static bool RaceIsStarted => Instance.m_RaceIsStarted;
    /// <summary>A race is there, on the grid or running.</summary>
    public static bool InGameScene => Instance.IsAlive();
    public static bool IsRacing => InGameScene && RaceIsStarted;
    public static bool InMainMenuScene => Scenes.Current.Name == B.GameSettings.MainMenuSceneName;
    public static bool InPause => Time.Scale == 0;

    public TrackType[] trackTypes = [];
    public List<Actor> ligtingSystem = [];
    /// <summary>The camera must see farther.</summary>
    public bool isStunt;
    public MobilePostProcessProfile? sceneProfile;
    public SceneObject? CountdownObject;
    /// <summary>Of a race without a screen; the screen has its own countdown.</summary>
    public float CountdownTime = 3;
    public float DellayCountdownShowHide = 1;
    public Actor? mapCameraTransform;
    public Eliminator? Eliminator;

    /// <summary>The grid of the chosen layout, the first place in front.</summary>
    public List<Actor> CarPositions = [];
    public PositioningSystem PositioningSystem => PositioningSystem.Instance;
    public RegimeSettings? RegimeForDebug;
    public bool m_GameIsEnded;
    public bool m_RaceIsStarted;

    public Action? OnFinishParticleStart;
    /// <summary>The order of the cars has changed.</summary>
    public Action? RatingOfPlayersChanged;
    /// <summary>The player has finished.</summary>
    public Action? OnEndGameAction;
    /// <summary>The cars are released.</summary>
    public Action? OnStartRaceAction;
    public Action? FixedUpdateAction;

    /// <summary>The player's first, then the opponents' in the order of the racers.</summary>
    public List<CarController> m_AllCars = [];
    public CarController m_PlayerCar = null!;
    public readonly Dictionary<Racer, CarController> m_CarDictionary = [];
    public Dictionary<Racer, CarController> CarDictionary => m_CarDictionary;
    public OpponentAbilityAgent? OpponentAbilityAgent;
    public bool spawnCompleted { get; private set; }
    /// <summary>Boosters may be used.</summary>
    public bool AbilitiesActivated { get; private set; }
    public bool CountDownCompleted;
    public bool DepartureTimeCompleted;
    public Actor cameraStartPosition { get; private set; } = null!;
    public bool IsInitRaceEntity;
    public bool IsReady;
    public bool isOvercast;
    public Actor? particleParents;
    public bool stopDepartureBar;
    public SlowMotionCaptureController? SlowMotionCaptureController;
    public List<SeriazablePair<CarController, BossAsset>> bossPairList = [];
    /// <summary>Put out of an elimination race so far.</summary>
    public List<CarStatistic> eliminatedCars = [];

    public float CurrentFastForwardValue => Time.Scale;
    public void SetFastForward(float scale) => Time.Scale = scale;
}
