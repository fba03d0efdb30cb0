namespace Kerbstorm;

/// <summary>The player's team.</summary>
public static partial class PlayfabTeamController
{
    /// <summary>Also sent by who has no team: the service knows.</summary>
    public static void UpdateTeamTrophy(int trophies) => PlayFabLoginController.Client?.CallFunction("UpdateMemberTrophy", new { Trophy = trophies });
}
