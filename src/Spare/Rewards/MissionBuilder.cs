namespace Kerbstorm;

/// <summary>For missions that are put together by hand: each setter returns its mission, so that calls chain.</summary>
public static class MissionBuilder
{
    public static MissionData SetMissionEndTime(this MissionData mission, string missionEndTime)
    {
        mission.missionEndTime = missionEndTime;
        return mission;
    }

    public static MissionData SetMissionId(this MissionData mission, string missionId)
    {
        mission.missionId = missionId;
        return mission;
    }

    public static MissionData SetType(this MissionData mission, MissionType missionType)
    {
        mission.MissionType = missionType;
        return mission;
    }

    public static MissionData SetCoin(this MissionData mission, int coin)
    {
        mission.coinCount = coin;
        return mission;
    }

    public static MissionData SetDiamond(this MissionData mission, int diamond)
    {
        mission.diamondCount = diamond;
        return mission;
    }

    public static MissionData SetMissionKey(this MissionData mission, int keyCount)
    {
        mission.keyCount = keyCount;
        return mission;
    }

    public static MissionData SetCar(this MissionData mission, string CarId)
    {
        mission.carId = CarId;
        return mission;
    }

    public static MissionData SetBooseter(this MissionData mission, string boosterId)
    {
        mission.boostedId = boosterId;
        return mission;
    }

    public static MissionData SetFinishPole(this MissionData mission, int finishPole)
    {
        mission.finishPole = finishPole;
        return mission;
    }

    public static MissionData SetTargetCompleteCount(this MissionData mission, int targetCount)
    {
        mission.missionTargetCompleteCount = targetCount;
        return mission;
    }

    public static MissionData SetCompletedCount(this MissionData mission, int completedCount)
    {
        mission.missionCompletedCount = completedCount;
        return mission;
    }
}
