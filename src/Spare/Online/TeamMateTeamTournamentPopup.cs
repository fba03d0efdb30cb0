using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>Leads a member who has no tournament to the tournament's screen.</summary>
public sealed class TeamMateTeamTournamentPopup : Prompt
{
    public TeamMateTeamTournamentPopup() : base(Word("Tournament_Title"), Word("Teams_MateTournament"), Showpieces.Bell, Tone.Epic) =>
        AddButton(Word("Teams_Join"), ButtonKind.Primary, OnPressedJoin);

    public void OnPressedJoin()
    {
        if (PlayfabTournamentsController.CurrentPlayerTournament != null)
            return;
        Close();
        var menu = MenuController.Instance;
        menu.OpenScreen(menu.Screen<TournamentScreen>());
    }
}
