namespace Kerbstorm;

/// <summary>
/// The door through which the player's state is kept: each value goes to the saved copy of the online service and, unless
/// told otherwise, into the store of this device. Reading asks only the device.
/// </summary>
public static class SaveSystem
{
    public static void SetInt(string key, int value, bool saveToLocal = true)
    {
        if (saveToLocal)
            Preferences.Set(key, value);
        PlayfabCloudStorageController.SaveIntegerData(key, value);
    }

    public static void SetFloat(string key, float value, bool saveToLocal = true)
    {
        if (saveToLocal)
            Preferences.Set(key, value);
        PlayfabCloudStorageController.SaveFloatValue(key, value);
    }

    /// <param name="appendSing">
    /// Off for packed lists, which the copy holds without the name of their type. They are always kept here, too: nobody reads
    /// them here, but they may have to be sent later.
    /// </param>
    public static void SetString(string key, string value, bool saveToLocal = true, bool appendSing = true)
    {
        if (saveToLocal || !appendSing)
            Preferences.Set(key, value);
        PlayfabCloudStorageController.SaveStringValue(key, value, appendSing);
    }

    public static int GetInt(string key) => Preferences.Int(key);
    public static float GetFloat(string key) => Preferences.Float(key);
    public static string GetString(string key) => Preferences.Text(key);
    public static bool GetBool(string key) => Preferences.Int(key) == 1;
    public static bool HasKey(string key) => Preferences.Has(key);

    public static void DeleteKey(string key)
    {
        Preferences.Delete(key);
        PlayfabCloudStorageController.DeleteKeyFromPlayfab(key);
    }

    public static void RemoveJustLocal(string key)
    {
        Preferences.Delete(key);
        PlayfabCloudStorageController.LeaveToTheCopy(key);
    }
}
