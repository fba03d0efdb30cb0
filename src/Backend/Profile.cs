namespace Backend;

/// <summary>The public face of a player. Parts that were not asked for are missing.</summary>
public sealed class Profile
{
    public string PlayerId { get; init; } = "";
    public string? DisplayName { get; set; }
    /// <summary>Country codes in capitals.</summary>
    public List<string> Locations { get; init; } = [];
    public List<Statistic> Statistics { get; init; } = [];
}
