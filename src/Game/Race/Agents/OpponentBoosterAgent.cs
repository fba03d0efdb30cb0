namespace Kerbstorm;

/// <summary>Decides when one opponent uses its boosters.</summary>
public abstract class OpponentBoosterAgent
{
    public string AgentTypeName = "";
    public bool randomizedRageTimeCompleted;
    /// <summary>Wait before it fires a full rage meter, seconds.</summary>
    public float randomizedPassedTime;
    public float timeToCallPerfectLaunch;
    public CarAbilityController CarAbilityController = null!;

    public abstract void Update();
    public abstract void HandleRaceStarted();

    public List<Booster> GetUsableBoosters() => CarAbilityController.CarAbilities.FindAll(booster => booster.Usable);
}
