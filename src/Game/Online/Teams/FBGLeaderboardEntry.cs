using Backend;

namespace Kerbstorm;

/// <summary>A team as the screens show it.</summary>
public sealed class FBGLeaderboardEntry()
{
    public string teamId = "", teamFlag = "", teamName = "", teamTournamentId = "", teamDescription = "";
    public int teamTournamentScore, memberCountInTeam, teamScore;
    public List<TeamMate> TeamMates = [];

    public FBGLeaderboardEntry(string id, string flag, string teamName) : this()
    {
        teamId = id;
        teamFlag = flag;
        this.teamName = teamName;
    }

    public Dictionary<string, object> ToDictionaryDefault() => new()
    {
        [TeamParams.TeamId] = teamId,
        [TeamParams.TeamFlag] = teamFlag,
        [TeamParams.TeamName] = teamName,
        [TeamParams.MemberCountInTeam] = memberCountInTeam,
    };

    /// <summary>Without its tournament. None when a value is missing or of the wrong kind, also that of a member.</summary>
    internal static FBGLeaderboardEntry? Read(Node node)
    {
        var mates = node[TeamParams.TeamMates].Children.SelectMany(member => member.Children).Select(TeamMate.Read).ToList();
        return node[TeamParams.TeamId].Text is { } id && node[TeamParams.TeamFlag].Text is { } flag && node[TeamParams.TeamName].Text is { } name
            && node[TeamParams.TeamDescription].Text is { } description && int.TryParse(node[TeamParams.MemberCountInTeam].Text, out int count)
            && int.TryParse(node[TeamParams.TeamScore].Text, out int score) && !mates.Contains(null)
                ? new(id, flag, name) { teamDescription = description, memberCountInTeam = count, teamScore = score, TeamMates = [.. mates.OfType<TeamMate>()] }
                : null;
    }
}
