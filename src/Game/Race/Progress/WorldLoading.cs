namespace Kerbstorm;

/// <summary>What the scene of the race is loaded with.</summary>
public static class WorldLoading
{
    static WorldLoading() => Statics.EmptiedBy(() =>
    {
        BotName = "Bot";
        PlayerCar = null;
        LoadingTrack = null!;
        RegimeSettings = null!;
        AiConfig = null!;
        raceLoadingInfo = null;
    });

    public static string BotName = "Bot";
    public static CarPreset? PlayerCar;
    public static TrackPreset LoadingTrack = null!;
    public static RegimeSettings RegimeSettings = null!;
    public static AiConfig AiConfig = null!;
    public static RaceLoadingInfo? raceLoadingInfo;

    public static int LapsCount => RaceSettings.selectedLootInfo.CurrentTrack!.value;
    public static int AIsCount => GameOptions.EnableAI ? LoadingTrack.m_AIsCount : 0;
    public static bool HasLoadingParams => PlayerCar != null;
    public static List<CarPreset> AvailableCars => RegimeSettings.AvailableCars;
    public static string PlayerName => PlayerProfile.RealName;
    public static RegimeSettings RegimeForDebug => RegimeSettings;
}
