namespace Kerbstorm;

/// <summary>Writes to this device only. What is meant for the saved copy gets a twin whose key begins with a sign of its kind.</summary>
public static class DataContain
{
    public static void SetString(string key, string value, bool sendCloud)
    {
        foreach (var name in Keys(key, '!', sendCloud))
            Preferences.Set(name, value);
    }

    public static void SetInt(string key, int value, bool sendCloud)
    {
        foreach (var name in Keys(key, '>', sendCloud))
            Preferences.Set(name, value);
    }

    public static void SetFloat(string key, float value, bool cloud)
    {
        foreach (var name in Keys(key, '<', cloud))
            Preferences.Set(name, value);
    }

    static string[] Keys(string key, char sign, bool withTwin) => withTwin ? [sign + key, key] : [key];
}
