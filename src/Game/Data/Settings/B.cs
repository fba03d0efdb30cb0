namespace Kerbstorm;

/// <summary>Short ways to the settings.</summary>
public static class B
{
    static Settings? settings;

    static B() => Statics.EmptiedBy(() => settings = null);

    public static Settings Settings => settings ??= Assets.Find<Settings>("Settings")!;
    public static GameSettings GameSettings => Settings.m_GameSettings;
    public static GraphicsSettings GraphicsSettings => Settings.m_GraphicsSettings;
    public static LayerSettings LayerSettings => Settings.m_LayerSettings;
    public static SoundSettings SoundSettings => Settings.m_SoundSettings;
    public static ResourcesSettings ResourcesSettings => Settings.m_ResourcesSettings;
    public static float SpeedInHourMultiplier => C.valueSpeedCross;
}
