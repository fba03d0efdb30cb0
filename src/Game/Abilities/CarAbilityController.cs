namespace Kerbstorm;

/// <summary>The boosters, the perk and the rage of one car, and all that they do to it.</summary>
public partial class CarAbilityController : Actor
{
    static CarAbilityController() => Statics.EmptiedBy(() => (TeleportUsed, PlayerFinishedRace) = (null, false));

    /// <summary>A beam takes the car along.</summary>
    public static Action<CarController>? TeleportUsed;
    public static bool PlayerFinishedRace { get; private set; }

    public CarController CarController { get; private set; } = null!;
    /// <summary>In the order in which the racer chose them.</summary>
    public List<Booster> CarAbilities = [];
    public Perk? perks;
    public RageObserver rageObserver = null!;
    public OrderObserver orderObserver = null!;
    public ComboObserver comboObserver = null!;
    public OpponentTouchObserver opponentTouchObserver = null!;
    public MeshEffectsController? meshEffectsController;
    public TurboVisualManager? turboVisualManager;
    public PlayerCarAbilityViewController? playerCarAbilityViewController;

    public bool shieldOpen;
    /// <summary>Nothing of the opponents reaches the car, and it may not use all of its own.</summary>
    public bool nonExposeable { get; private set; }
    /// <summary>In rage: opponents' boosters do half.</summary>
    public bool inRageNotExpose;
    public bool dontStopifCarisInfrontOfthisCar;
    public bool PerfectLaunchActive;
    public int PerfectLaunchCount;
    public bool turboActive;
    public bool sliceActive;
    public bool isUsingSlick;
    public bool isExposeSleep;
    public bool inDeparture;
    public bool inBeam;
    /// <summary>Seconds that the next turbo lasts longer.</summary>
    public float extraTurboTime;
    public float RainFrictionMultiplier { get; set; }
    public float SleepMultiplier { get; set; } = 1;
    public float TurboMutiplier { get; set; } = 1;

    public Action<CarAbilityController>? OnPerfectLauncTimeStarted;
    public Action<CarAbilityController>? OnPerfectLaunchTimeFinished;
    public Action<bool>? OnExposedStateChanged;
    public Action? OnCancelUsage;
    /// <summary>With the perk of the attacker.</summary>
    public Action<Perk>? OnExposedOtherCarPerk;
    public Action? OnTurboFinish;
    public Action? OnSleepAbilityStart;
    public Action? OnSleepAbilityFinish;
    public Action? OnSlickAbilityStart;
    public Action? OnSlickAbilityFinish;
    public Action? OnShockWaveAbilityStart;
    public Action? OnShockWaveAbilityFinish;

    public RaceEntity? RaceEntity => GameController.RaceEntity as RaceEntity;

    // ---- Set-up, in this order ---------------------------------------------------------------------------------

    public void SetCarAbilityController(List<PlayerBoosterData> boosters) => throw new NotImplementedException();
    public void SetRageObserver() => throw new NotImplementedException();
    public void SetOrderObserver(Racer racer) => throw new NotImplementedException();
    public void SetComboObserver(Racer racer) => throw new NotImplementedException();
    public void SetTouchObserver() => throw new NotImplementedException();
    public void SetPerk(RacerCar racerCar) => throw new NotImplementedException();

    public void HandleRaceStarted() => throw new NotImplementedException();
    public void HandleFinishedRace(CarController car) => throw new NotImplementedException();

    // ---- Shared by the effects ---------------------------------------------------------------------------------

    public void ActivateExposableAndUsage() => throw new NotImplementedException();
    public void CancelExposeAndAbility() => throw new NotImplementedException();
    public void OnPerkUsed(float coolDown) => throw new NotImplementedException();
    public void HandleExposedOtherCarPerk(Perk perk) => throw new NotImplementedException();
    public void SetPerkParticleDuration(bool positive) => throw new NotImplementedException();
    public void AddAreaOfEffectScore(int score) => throw new NotImplementedException();
    public void CreateOffScreenIndicator(Actor target, Picture sprite, bool showIfBehind) => throw new NotImplementedException();
}
