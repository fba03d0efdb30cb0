using Backend;

namespace Kerbstorm;

public sealed class TeamMate
{
    /// <summary>The id under which teams know this player.</summary>
    public string TeamMateId = "";
    public string TeamMateType = "", TeamMateRole = "", TeamMateName = "", TeamMateFlag = "";
    public int TeamMateTrophy;
    public string TeamMateTeamTournamentId = "";

    /// <summary>None when a value is missing or of the wrong kind.</summary>
    internal static TeamMate? Read(Node node) =>
        node["TeamMateId"].Text is { } id && node["TeamMateType"].Text is { } type && node["TeamMateRole"].Text is { } role
        && node["TeamMateName"].Text is { } name && node["TeamMateFlag"].Text is { } flag
        && int.TryParse(node[TeamParams.TeamMateTrophy].Text, out int trophies)
            ? new() { TeamMateId = id, TeamMateType = type, TeamMateRole = role, TeamMateName = name, TeamMateFlag = flag, TeamMateTrophy = trophies }
            : null;
}
