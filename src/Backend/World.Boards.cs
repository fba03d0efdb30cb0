namespace Backend;

public sealed partial class World
{
    const string TrophyBoard = "TrophyLeaderboard", CoinBoard = "CoinLeaderboard";

    /// <summary>The trophy board keeps the last value, the others add up.</summary>
    internal bool PostStatistics(string player, IEnumerable<Statistic> statistics)
    {
        foreach (var (name, value) in statistics)
        {
            RequireBoard(name);
            int version = VersionOf(name);
            var old = database.Number($"SELECT value FROM statistic WHERE account = {player} AND name = {name} AND version = {version}");
            if (old == null && value != 0 && IsLateForEdition(player, name, version))
                continue;
            long next = name == TrophyBoard ? value : Math.Clamp((old ?? 0) + value, int.MinValue, int.MaxValue);
            // Every new value is the last one reached: among equals, the one who reached it first stands first.
            if (next != old)
                database.Run($"""
                    INSERT INTO statistic (account, name, version, value) VALUES ({player}, {name}, {version}, {next})
                    ON CONFLICT DO UPDATE SET reached = excluded.reached, value = excluded.value
                    """);
        }
        return true;
    }

    internal List<Statistic> Statistics(string player) => database.Rows(
        $"SELECT name, value, version FROM statistic WHERE account = {player} ORDER BY reached",
        row => (Statistic: new Statistic(row.GetString(0), row.GetInt32(1)), Version: row.GetInt32(2)))
        .Where(row => row.Version == VersionOf(row.Statistic.Name)).Select(row => row.Statistic).ToList();

    /// <param name="version">None: the running one.</param>
    internal Leaderboard Top(string name, int start, int count, int? version, ProfileParts parts) =>
        Window(name, version, parts, _ => Math.Max(0, start), count);

    /// <summary>A player without a value is no entry; the window then lies where 0 would stand.</summary>
    internal Leaderboard Around(string player, string name, int count, int? version, ProfileParts parts) => Window(name, version, parts, ranking =>
    {
        int place = ranking.FindIndex(entry => entry.Player == player);
        if (place < 0)
            place = ranking.FindIndex(entry => entry.Value < 0);
        if (place < 0)
            place = ranking.Count;
        return Math.Max(0, Math.Min(place - count / 2, ranking.Count - count));
    }, count);

    Leaderboard Window(string name, int? version, ProfileParts parts, Func<List<(string Player, int Value)>, int> start, int count)
    {
        RequireBoard(name);
        int current = VersionOf(name), shown = version ?? current;
        if (shown > current || shown < Math.Max(0, current - 1))
            throw new Refusal("No such version");
        var ranking = Ranking(name, shown);
        int first = start(ranking);
        var window = ranking.Skip(first).Take(count).ToArray();
        var profiles = Profiles(window.Select(entry => entry.Player), parts | ProfileParts.DisplayName);
        return new([.. window.Zip(profiles, (entry, profile) => new LeaderboardEntry
        {
            PlayerId = entry.Player, DisplayName = profile.DisplayName, Value = entry.Value, Position = first++, Profile = profile,
        })], shown, NextReset(name));
    }

    List<(string Player, int Value)> Ranking(string name, int version)
    {
        var ranking = database.Rows($"SELECT account, value FROM statistic WHERE name = {name} AND version = {version} ORDER BY value DESC, reached",
            row => (Player: row.GetString(0), Value: row.GetInt32(1)));
        return name == tournament?.Name && version == VersionOf(name)
            ? [.. ranking.Concat(ResidentScores()).OrderByDescending(entry => entry.Value)] : ranking;
    }

    void RequireBoard(string name)
    {
        if (name != TrophyBoard && name != CoinBoard && name != tournament?.Name)
            throw new Refusal("Unknown statistic");
    }
}
