namespace Kerbstorm;

/// <summary>Bend of a road on the map, in metres east and north; an arc of this radius joins the straights beside it.</summary>
public readonly record struct Corner(float East, float North, float Radius, float Height = 0);
