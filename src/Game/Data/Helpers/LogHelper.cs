namespace Kerbstorm;

public static class LogHelper
{
    public static void LogWarning(object? value) => Log.Warning($"<b><color=red>{value}</color></b>");
    public static void LogDebug(object? value) => Log.Debug($"<b><color=green>{value}</color></b>");
}
