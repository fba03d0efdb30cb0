namespace Kerbstorm;

/// <summary>Single requests to the saved copy, past the store of this device.</summary>
public static partial class PlayfabCloudStorageController
{
    public static string TypeConverter(string value, PersistentDataType type) => $"{PersitentDataTypeName.GetPersistanDataTypeName(type)}_{value}";
    public static string? GetRealValue(string? realValue) => PersitentDataTypeName.GetRealValue(realValue);
    public static string GetPersistenDataTypeOfStringValue(string valueOfCloudSave) =>
        PersitentDataTypeName.GetPersistenDataTypeOfStringValue(valueOfCloudSave);

    public static void RemoveAllDatas(List<string> keysToRemove, Action? succesfullRemoved = null, Action? failedRemove = null)
    {
        if (!PlayFabLoginController.IsPlayfabLogged())
            failedRemove.SafeInvoke();
        else
            PlayFabLoginController.Client!.UpdateUserData(new Dictionary<string, string?>(), keysToRemove, succesfullRemoved,
            _ => failedRemove.SafeInvoke());
    }

    public static void RemoveKeys(Dictionary<string, string> recordedDatas, Action? succesfullEvent = null, Action? failedEvent = null) =>
        RemoveAllDatas([.. recordedDatas.Keys], succesfullEvent, failedEvent);

    public static void DeleteKeysFromPlayfab(Dictionary<string, string> recordedDatas, Action? sucesfullEvent = null, Action? failedEvent = null) =>
        RemoveKeys(recordedDatas, sucesfullEvent, failedEvent);

    public static void GetKeyDataFromPlayfab(string key, Action<Dictionary<string, string>> succesfull, Action? failedEvent = null) =>
        Read([key], succesfull, failedEvent);

    public static void GetValueFromPlayfab(string currentVersion, Action<Dictionary<string, string>> succesfull, Action? failedEvent = null) =>
        Read([currentVersion], succesfull, failedEvent);

    /// <summary>Only reads the copy, unlike <see cref="GetAllDatasFromPlayFab"/>.</summary>
    public static void GetAllDatasFromPlayfab(Action<Dictionary<string, string>> succesfull, Action? failedEvent = null) =>
        Read(null, succesfull, failedEvent);

    static void Read(string[]? keys, Action<Dictionary<string, string>> done, Action? failed)
    {
        if (!PlayFabLoginController.IsPlayfabLogged())
            failed.SafeInvoke();
        else
            PlayFabLoginController.Client!.ReadUserData(null, keys, done, _ => failed.SafeInvoke());
    }
}
