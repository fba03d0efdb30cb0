namespace Kerbstorm;

/// <summary>Options of this device.</summary>
public static partial class GameOptions
{
    public static bool EnableAI => Preferences.Flag("EnableAI", otherwise: true);
}
