namespace Kerbstorm;

/// <summary>The path of the race's track, its laps, and the cars in their order.</summary>
public class PositioningSystem : Component
{
    static PositioningSystem() => Statics.EmptiedBy(() =>
    {
        Instance = null!;
        LapsCount = 0;
        OrderedCars.Clear();
    });

    public WaypointCircuit m_PositioningAndAiPath = null!;
    public WaypointCircuit? m_PathForVisual;
    public bool TutorialModeOn;

    public static PositioningSystem Instance { get; private set; } = null!;
    public static int LapsCount { get; private set; }
    /// <summary>The leader first.</summary>
    public static List<PositioningCar> OrderedCars { get; } = [];

    public static WaypointCircuit PositioningAndAiPath => Instance.m_PositioningAndAiPath;
    public WaypointCircuit? GetPathForVisual => m_PathForVisual;

    protected override void OnCreated()
    {
        Instance = this;
        LapsCount = TutorialModeOn ? 1 : WorldLoading.LapsCount;
    }

    protected override void OnStarted()
    {
        OrderedCars.Clear();
        if (!TutorialModeOn)
            OrderedCars.AddRange(GameController.AllCars.Select(car => car.PositioningCar));
    }

    protected override void OnFrame() => Ranking.Sort(OrderedCars, static car => car.GetSafeResetDistance());

    /// <summary>From 0.</summary>
    public static int GetCarPos(PositioningCar car) => OrderedCars.IndexOf(car);
    public static int GetCarPos(CarController car) => GetCarPos(car.PositioningCar);
}
