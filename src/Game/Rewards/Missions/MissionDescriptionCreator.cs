namespace Kerbstorm;

/// <summary>Puts a mission into words.</summary>
public static class MissionDescriptionCreator
{
    const string Table = "Missions";

    public static string GetMissionDescription(MissionData missionData) =>
        Task(missionData, missionData.missionTargetCompleteCount);

    /// <summary>Empty when nothing is left to do.</summary>
    public static string GetNeededDescription(MissionData missionData)
    {
        int left = missionData.missionTargetCompleteCount - missionData.missionCompletedCount;
        if (left > 0)
            return Texts.Fill(Texts.Find(Table, "StillToDo"), Task(missionData, left));
        LogHelper.LogWarning("Error");
        return "";
    }

    /// <summary>"once", "3 times".</summary>
    public static string GetTimeText(int amount) => Texts.Fill(Texts.Find(Table, amount == 1 ? "Times_One" : "Times"), amount);

    static string Task(MissionData mission, int times) =>
        Texts.Fill(Texts.Find(Table, KeyOf(mission)), GetTimeText(times), SubjectOf(mission), mission.finishPole);

    static string KeyOf(MissionData mission) => mission switch
    {
        { MissionType: MissionType.WinWithTargetPole, finishPole: >= 1 and <= 3 } => $"WinWithTargetPole_{mission.finishPole}",
        { MissionType: MissionType.WinWithCar, finishPole: 1 } => "WinWithCar_1",
        _ => $"{mission.MissionType}",
    };

    /// <summary>What the catalogue does not know goes by its id.</summary>
    static string SubjectOf(MissionData mission) => mission.MissionType == MissionType.UseBooster
        ? BoosterName(mission.boostedId)
        : GameData.FindCar(mission.carId)?.m_carName ?? mission.carId;

    static string BoosterName(string id) => GameData.FindBooster(id) is { } booster ? Texts.InSentence(booster.Title) : id;
}
