namespace Kerbstorm;

/// <summary>One level of the trophy road as it is shown: the league that it opens, and its gifts.</summary>
public sealed record RoadTown(int Level, string LeagueId, string Name, Picture? Emblem, SKColor Colour, IReadOnlyList<RoadStop> Stops);
