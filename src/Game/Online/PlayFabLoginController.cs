using Backend;

namespace Kerbstorm;

/// <summary>The player's account at the online service.</summary>
public static partial class PlayFabLoginController
{
    /// <summary>The one connection of this process. None: the game plays on without the service.</summary>
    public static Client? Client { get; set; }

    public static bool IsPlayfabLogged() => Client is { IsLoggedIn: true };

    /// <summary>Of the player who is signed in.</summary>
    public static string UniqePlayfabId { get; set; } = "";
}
