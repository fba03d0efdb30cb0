namespace Kerbstorm;

/// <summary>Makes missions from the templates of the table. Each is a copy with an id and an end of its own.</summary>
public static class MissionCreator
{
    internal static string Tomorrow => Clock.Write(Clock.Now.AddDays(1));

    public static List<MissionData> FirstMissions()
    {
        var missions = GameData.Missions.DefaultThreeMission.ConvertAll(FromTemplate);
        missions.ForEach(mission => FitToGarage(mission));
        return missions;
    }

    /// <summary>An open mission for a car that the player cannot race goes to one that they can.</summary>
    /// <returns>Whether it has changed.</returns>
    internal static bool FitToGarage(MissionData mission)
    {
        if (!IsForCar(mission) || mission.IsMissionCompleted() || CarsToRace() is not [var first, ..] cars || cars.Contains(mission.carId))
            return false;
        mission.carId = first;
        return true;
    }

    /// <summary>With a car that the player can race, or a booster of which they hold a card.</summary>
    public static MissionData DrawForPlayer(List<MissionType> takenKinds) => GetMissionData(
        takenKinds,
        CarsToRace(),
        [.. GameData.AllPlayerAbilityDatas.Where(booster => booster.abilityCollected > 0).Select(booster => booster.boosterID)]);

    /// <summary>Without any car or booster to choose from, the one that the template names stays.</summary>
    public static MissionData GetMissionData(List<MissionType> currnetMissionTypes, List<string> openedCarIds, List<string> openedBoosterId)
    {
        var templates = GameData.Missions.DefaultMissons.FindAll(template => !currnetMissionTypes.Contains(template.MissionType));
        var mission = FromTemplate(Dice.Pick(templates));
        if (IsForCar(mission) && openedCarIds.Count > 0)
            mission.carId = Dice.Pick(openedCarIds);
        if (mission.MissionType == MissionType.UseBooster && openedBoosterId.Count > 0)
            mission.boostedId = Dice.Pick(openedBoosterId);
        return mission;
    }

    internal static string NewId() => Guid.NewGuid().ToString();

    static bool IsForCar(MissionData mission) => mission.MissionType is MissionType.RaceWithCar or MissionType.WinWithCar;

    /// <summary>Those that the player has and that an open league admits. A boss can give a car long before there is one.</summary>
    static List<string> CarsToRace()
    {
        var leagues = GameData.GetLeagues().NormalLeagues;
        var open = leagues.Where((league, index) => GameData.StreetLevel >= SetupRules.LevelNeeded(league, index)).ToList();
        return
        [
            .. GameData.AllPlayerCarData
                .Where(car => car.isCollected && open.Exists(league => league.leagueCarTypes.Contains(car.CarType)))
                .Select(car => car.carId),
        ];
    }

    static MissionData FromTemplate(MissionData template)
    {
        var mission = GameData.CreateDeepCopy(template);
        if (mission.missionId != GameData.TutorialMissionId)
            mission.missionId = NewId();
        mission.missionEndTime = Tomorrow;
        return mission;
    }
}
