namespace Kerbstorm;

/// <summary>Clears the note that the online service may leave about a board. It grants nothing.</summary>
public static class PlayfabMessageController
{
    const string Key = "LeaderboardMessage";

    public static void ReadMessages()
    {
        if (!PlayFabLoginController.IsPlayfabLogged())
            return;
        PlayFabLoginController.Connection.ReadUserData(null, [Key], data =>
        {
            if (data.Count > 0)
                PlayFabLoginController.Connection.UpdateUserData(new Dictionary<string, string?> { [Key] = null });
        }, PlayFabLoginController.LogError);
    }
}
