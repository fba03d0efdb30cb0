namespace Backend;

/// <param name="NextReset">Universal time. None: this board never begins anew.</param>
public sealed record Leaderboard(IReadOnlyList<LeaderboardEntry> Entries, int Version, DateTime? NextReset);
