namespace Kerbstorm;

/// <summary>What a race counts for a mission.</summary>
public static class MissionEvaluator
{
    public static MissionData PassCompletedValues(MissionData missionData, MissionTrackedData missionTrackedData)
    {
        int count = missionData.missionCompletedCount + Progress(missionData, missionTrackedData);
        missionData.missionCompletedCount = Math.Max(0, Math.Min(count, missionData.missionTargetCompleteCount));
        return missionData;
    }

    static int Progress(MissionData mission, MissionTrackedData race)
    {
        bool inItsCar = race.usedCar == mission.carId;
        int goodPlaces = race.finishPole.Count(place => place <= mission.finishPole);
        return mission.MissionType switch
        {
            MissionType.Race => race.raceCount.Sum(),
            MissionType.WinWithTargetPole => goodPlaces,
            MissionType.UseBooster => race.boosterUsed.Find(used => used.boosterId == mission.boostedId)?.usedCount ?? 0,
            MissionType.UseAllBooster => race.boosterUsed.Sum(used => used.usedCount),
            MissionType.RaceWithCar when inItsCar => race.raceCount.Sum(),
            MissionType.WinWithCar when inItsCar => goodPlaces,
            _ => 0,
        };
    }
}
