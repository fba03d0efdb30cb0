namespace Kerbstorm;

/// <summary>The keys of one mission. In the store each stands behind the number of the mission's slot.</summary>
public static class MissionProfileConstantVariables
{
    public const string mission_id = "mission_id";
    public const string mission_type = "mission_type";
    public const string mission_coin = "mission_coin";
    public const string mission_finish_pole = "mission_finish_pole";
    public const string mission_car_id = "mission_car_id";
    public const string mission_booster_id = "mission_booster_id";
    public const string mission_target_complete_count = "mission_target_complete";
    public const string mission_completed_count = "mission_completed_count";
    public const string mission_diamond = "mission_diamond";
    public const string mission_key = "mission_key";
    public const string mission_endTime = "mission_endTime";
    public const string mission_claimed = "mission_claimed";
}
