namespace Kerbstorm;

/// <summary>The player's flag. A press on another stores it at once.</summary>
public sealed class ChangeFlagPopup : FlagChoice
{
    protected override string FlagSoFar => PlayerProfile.FlagName;

    protected override void Take(string flag)
    {
        PlayerProfile.FlagName = flag;
        PlayFabLoginController.ChangeFlagOfPlayer();
    }
}
