namespace Kerbstorm;

/// <summary>Keys kept free for tournaments between teams.</summary>
public static class TeamTournamentsParams
{
    public const string
        TeamTournament = "TeamTournaments", TeamTitleId = "TeamId", TeamFlag = "teamFlag", TeamName = "teamName", TeamMates = "teamMates",
        Flag = "Flag", Name = "Name", PlayerTitleId = "PlayerTitleId", TeamScore = "teamScore";
}
