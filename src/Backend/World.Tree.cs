namespace Backend;

/// <summary>The teams as a tree of keys and values, always as full and as right as the tables behind it.</summary>
public sealed partial class World
{
    const string Teams = "teams";

    readonly Dictionary<string, Node> shownTeams = [];
    int shownRevision;

    internal Node Tree(string path)
    {
        var keys = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        if (keys is not [Teams, ..])
            return new(keys.LastOrDefault() ?? "", (object?)null);
        if (keys.Length == 1)
            return new(Teams, TeamNodes(null));

        // Several listeners look at the same team after every change.
        if (shownRevision != Revision)
            shownTeams.Clear();
        shownRevision = Revision;
        if (!shownTeams.TryGetValue(keys[1], out var team))
            shownTeams[keys[1]] = team = TeamNodes(keys[1]).FirstOrDefault() ?? new(keys[1], (object?)null);
        return team.At(keys.Skip(2));
    }

    IEnumerable<Node> TeamNodes(string? id)
    {
        var members = database.Rows(
            $"SELECT team, title, account.name, account.flag, role, trophy FROM member JOIN account ON account.id = account WHERE {id} IS NULL OR team = {id}",
            row => (Team: row.GetString(0), Trophy: row.GetInt32(5), Node: new Node(row.GetString(1), [new Node("TeamMate", [
                new("TeamMateId", row.GetString(1)),
                new("TeamMateName", row.IsDBNull(2) ? "" : row.GetString(2)),
                new("TeamMateFlag", row.GetString(3)),
                new("TeamMateRole", row.GetString(4)),
                new("TeamMateType", EntityKey.Player),
                new("TeamMateTrophy", row.GetInt32(5)),
            ])]))).ToLookup(member => member.Team);

        return database.Rows($"SELECT id, name, flag, description FROM team WHERE {id} IS NULL OR id = {id}", row => new Node(row.GetString(0), [
            new("teamId", row.GetString(0)),
            new("teamName", row.GetString(1)),
            new("teamFlag", row.GetString(2)),
            new("teamDescription", row.GetString(3)),
            new("teamScore", (int)Math.Min(int.MaxValue, members[row.GetString(0)].Sum(member => (long)member.Trophy))),
            new("memberCountInTeam", members[row.GetString(0)].Count()),
            new("teamMates", members[row.GetString(0)].Select(member => member.Node)),
            new("teamTournament", [new Node("TournamentId", ""), new Node("Score", 0)]),
        ]));
    }
}
