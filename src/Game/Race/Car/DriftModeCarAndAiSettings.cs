namespace Kerbstorm;

/// <summary>How cars drive in a drift race.</summary>
public static class DriftModeCarAndAiSettings
{
    public static PG_WheelColliderConfig FrontWheelsConfig => GameData.GetFrontWheelsConfig();
    public static PG_WheelColliderConfig RearWheelsConfig => GameData.GetRearWheelsConfig();
    public static AiConfig DriftAiConfig => GameData.GetDriftAiConfig();
    public static CarDriftConfig CarDriftConfig => GameData.GetCarDriftConfig();
}
