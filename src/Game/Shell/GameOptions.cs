namespace Kerbstorm;

/// <summary>Options of this device.</summary>
public static partial class GameOptions
{
    public static Action? OnQualityChanged;

    public static bool EnableAI => Preferences.Flag("EnableAI", otherwise: true);
}
