namespace Kerbstorm;

/// <summary>Decides when one opponent uses its boosters, its rage and the perfect launch.</summary>
public abstract class OpponentBoosterAgent
{
    public string AgentTypeName;
    public bool randomizedRageTimeCompleted;
    /// <summary>Wait before it fires a full rage meter, seconds.</summary>
    public float randomizedPassedTime = RollRageWait();
    /// <summary>From the start to its launch, seconds.</summary>
    public float timeToCallPerfectLaunch;
    public CarAbilityController CarAbilityController;

    readonly List<Booster> usableBoosters = [];

    protected OpponentBoosterAgent(string name, CarAbilityController car)
    {
        AgentTypeName = name;
        CarAbilityController = car;
        GameController.Instance.OnStartRaceAction += HandleRaceStarted;
    }

    /// <summary>Every frame, once boosters are allowed.</summary>
    public void Update()
    {
        UseBoosters();
        UseRage();
    }

    public abstract void HandleRaceStarted();
    protected abstract void UseBoosters();

    /// <summary>The list is filled anew by the next call.</summary>
    public List<Booster> GetUsableBoosters()
    {
        usableBoosters.Clear();
        foreach (var booster in CarAbilityController.CarAbilities)
            if (booster.Usable)
                usableBoosters.Add(booster);
        return usableBoosters;
    }

    /// <summary>Opponents launch only once the player has been shown how.</summary>
    protected static bool KnowsLaunch => Preferences.Flag(PositioningCar.FirstLapKey);
    protected static bool Dares(int chance) => Dice.Roll(0, 100) < chance;

    /// <param name="seconds">Of the turbo; below 0: the usual time.</param>
    protected void Launch(float delay, float seconds) => CarAbilityController.MakeWaitRoutine(delay, () =>
    {
        Log.Debug("Opponent Use Departure");
        CarAbilityController.StartDeparutere(seconds);
    });

    void UseRage()
    {
        if (!CarAbilityController.ShouldUseRage())
            return;
        if (!randomizedRageTimeCompleted)
        {
            randomizedPassedTime -= Time.Delta;
            randomizedRageTimeCompleted = randomizedPassedTime <= 0;
            return;
        }
        randomizedPassedTime = RollRageWait();
        randomizedRageTimeCompleted = false;
        CarAbilityController.rageObserver.ActivateRage();
    }

    static int RollRageWait() => Dice.Roll(5, 14);
}
