namespace Kerbstorm;

/// <summary>What the player has done in a race, or in a series of them, as far as missions ask for it.</summary>
public sealed class MissionTrackedData
{
    public List<int> raceCount { get; set; } = [];
    public List<int> startPole { get; set; } = [];
    /// <summary>Places, counted from 1.</summary>
    public List<int> finishPole { get; set; } = [];
    public string usedCar { get; set; } = "";
    public List<TrackedBoooster> boosterUsed { get; } = [];

    public void SetUsedCar(string car) => usedCar = car;

    public void TrackUsedBooster(string boosterId)
    {
        var booster = boosterUsed.Find(used => used.boosterId == boosterId);
        if (booster == null)
        {
            booster = new(boosterId);
            boosterUsed.Add(booster);
        }
        booster.IncrementBoosterUsage();
    }
}
