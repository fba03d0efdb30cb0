namespace Kerbstorm;

/// <summary>One way to race: the road, the place of the start line beside it, and the direction.</summary>
public sealed record RoadLayout(Corner[] Road, float StartEast, float StartNorth, bool Reversed = false);
