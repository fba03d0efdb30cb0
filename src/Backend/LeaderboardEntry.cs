namespace Backend;

public sealed class LeaderboardEntry
{
    public string PlayerId { get; init; } = "";
    public string? DisplayName { get; set; }
    public int Value { get; init; }
    /// <summary>0 is the first place.</summary>
    public int Position { get; init; }
    public Profile Profile { get; init; } = new();
}
