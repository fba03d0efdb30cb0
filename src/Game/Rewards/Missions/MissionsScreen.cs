namespace Kerbstorm;

/// <summary>The missions of the day, and the keys that lead to the key chest.</summary>
public sealed class MissionsScreen : BaseScreen
{
    public readonly Dictionary<MissionData, MissionTab> missions = [];
    public readonly IconButton closeMissionPopupButton = new(Icons.Back) { Shortcut = Key.Escape };
    public readonly KeyBench bench = new() { Left = Space.Edge, Right = Space.Edge };

    /// <summary>Set by the lesson that leads to the first claim.</summary>
    public bool ShowTutorial, SetAsFirstSiblingFinished;

    public void HandleCompletedMissionView(MissionData missionData) =>
        missions.GetValueOrDefault(missionData)?.SetMissionTab(missionData);
}
