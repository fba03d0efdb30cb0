namespace Kerbstorm;

/// <summary>The missions of the day and the keys that they bring. Nothing is kept in memory: each read builds new records.</summary>
public static partial class MissionProfile
{
    public const int MissionsOfADay = 5;
    public const string current_mission_count = "current_mission_count";
    public const string MissionKeyCountConstant = "missionKeyCount";
    public const string MissionKeyRewardCount = "missionKeyRewardCount";
    public const string MissionGivedRewardCountConstant = "MissionGivedRewardCount";
    public const string IsDefaultMissionUsedKey = "IsDefaultMissionsUsed";
    public const string MissionEndTimeConstant = "MissionEndTime";

    const int KeysOfFirstChest = 10, KeysOfLaterChests = 50;

    static MissionProfile() => Statics.EmptiedBy(() =>
    {
        OnMissionReset = OnMissionsOpened = MissionKeyCompleted = MissionKeyValueChanged = null;
        OnMissionAdded = OnMissionDeleted = null;
        OnMissionCountChanged = null;
    });

    public static Action? OnMissionReset { get; set; }
    public static Action<int>? OnMissionCountChanged { get; set; }
    public static Action<MissionData>? OnMissionAdded { get; set; }
    public static Action<MissionData>? OnMissionDeleted { get; set; }
    public static Action? OnMissionsOpened { get; set; }
    public static Action? MissionKeyCompleted { get; set; }
    public static Action? MissionKeyValueChanged { get; set; }

    public static int CurrentMissionCount
    {
        get => Preferences.Int(current_mission_count);
        set
        {
            Preferences.Set(current_mission_count, value);
            OnMissionCountChanged?.Invoke(value);
        }
    }

    public static bool IsDefaultMissionsUsed
    {
        get => Preferences.Flag(IsDefaultMissionUsedKey);
        set => SaveSystem.SetInt(IsDefaultMissionUsedKey, value ? 1 : 0);
    }

    /// <summary>Keys that reach the cap become a chest that is owed; the rest stay.</summary>
    public static int MissionKeys
    {
        get => Preferences.Int(MissionKeyCountConstant);
        set
        {
            int cap = MaximumKeyCount;
            if (value < cap)
            {
                SaveSystem.SetInt(MissionKeyCountConstant, Math.Max(value, 0));
                MissionKeyValueChanged?.Invoke();
                return;
            }
            MissionReward = 1;
            SaveSystem.SetInt(MissionKeyCountConstant, Math.Min(value - cap, cap));
            MissionKeyCompleted?.Invoke();
        }
    }

    public static int MaximumKeyCount => MissionGivedRewardCount == 0 ? KeysOfFirstChest : KeysOfLaterChests;

    /// <summary>1 while a key chest is owed.</summary>
    public static int MissionReward
    {
        get => Preferences.Int(MissionKeyRewardCount);
        set => SaveSystem.SetInt(MissionKeyRewardCount, Math.Clamp(value, 0, 1));
    }

    /// <summary>Key chests handed out so far.</summary>
    public static int MissionGivedRewardCount
    {
        get => Preferences.Int(MissionGivedRewardCountConstant);
        set => SaveSystem.SetInt(MissionGivedRewardCountConstant, value);
    }

    /// <summary>On this device only.</summary>
    public static string MissionEndTime
    {
        get => Clock.EndOf(TimeSpan.FromDays(1), Preferences.Text(MissionEndTimeConstant));
        set => Preferences.Set(MissionEndTimeConstant, value);
    }

    /// <summary>A new day. The very first has its fixed missions, all later ones draw five kinds.</summary>
    public static void ResetMissions()
    {
        MissionEndTime = MissionCreator.Tomorrow;
        if (IsDefaultMissionsUsed)
            SetDefaultMissions();
        else
            ReplaceAll(MissionCreator.FirstMissions());
        IsDefaultMissionsUsed = true;
        OnMissionReset?.Invoke();
    }

    /// <summary>Draws five missions of different kinds, and leaves the end of the day as it is.</summary>
    public static void SetDefaultMissions()
    {
        var drawn = new List<MissionData>();
        while (drawn.Count < MissionsOfADay)
            drawn.Add(MissionCreator.DrawForPlayer(drawn.ConvertAll(mission => mission.MissionType)));
        ReplaceAll(drawn);
    }

    static void ReplaceAll(List<MissionData> missions)
    {
        DeleteAllMissions();
        foreach (var mission in missions)
            AddANewMission(mission, saveToCloud: mission == missions[^1]);
    }
}
