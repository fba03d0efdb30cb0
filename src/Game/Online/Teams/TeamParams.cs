namespace Kerbstorm;

/// <summary>Keys of the team tree.</summary>
public static class TeamParams
{
    public const string
        Teams = "teams", TeamId = "teamId", TeamName = "teamName", TeamFlag = "teamFlag", TeamScore = "teamScore", TeamDescription = "teamDescription",
        MemberCountInTeam = "memberCountInTeam", TeamMates = "teamMates", TeamMateTrophy = "TeamMateTrophy",
        TeamTournament = "teamTournament", TeamTournamentId = "TournamentId", TeamTournamentScore = "Score";
}
