namespace Kerbstorm;

public sealed class ViewSelectedTeamPopup : Popup
{
    public void SetSelectedTeamPoopup(FBGLeaderboardEntry team) { }
}
