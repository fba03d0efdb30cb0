namespace Kerbstorm;

/// <summary>The missions of the first day, and those from which every later day draws.</summary>
public class MissionTables : Asset
{
    public List<MissionData> DefaultThreeMission = [];
    public List<MissionData> DefaultMissons = [];
}
