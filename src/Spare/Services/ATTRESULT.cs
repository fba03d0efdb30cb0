namespace Kerbstorm;

/// <summary>The player's answer to a platform's question about tracking. A desktop asks none.</summary>
public static class ATTRESULT
{
    const string Key = "attResponse";

    public static string AttResponce { get => Preferences.Text(Key); set => Preferences.Set(Key, value); }
}
