namespace Kerbstorm;

public sealed class ViewSelectedTeamPopup : Popup
{
    public ViewSelectedTeamPopup() => Add(new Panel { Size = new(640, 400), Closed = Close });

    public void SetSelectedTeamPoopup(FBGLeaderboardEntry team) { }
}
