using Backend;

namespace Kerbstorm;

public static class PlayFabPlayerDataController
{
    public static void WriteDefaultNickName(Action? done, Action<CallError>? failed) =>
        PlayFabLoginController.Connection.UpdateUserData(new Dictionary<string, string?> { ["PlayerNickName"] = "Player" }, null, done, failed);
}
