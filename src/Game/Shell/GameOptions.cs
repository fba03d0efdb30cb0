namespace Kerbstorm;

/// <summary>Options of this device.</summary>
public static partial class GameOptions
{
    static GameOptions() => Statics.EmptiedBy(() =>
    {
        OnQualityChanged = null;
        OnControlChanged = null;
    });

    public static Action? OnQualityChanged;

    public static bool EnableAI => Preferences.Flag(C.EnableAIName, otherwise: true);
}
