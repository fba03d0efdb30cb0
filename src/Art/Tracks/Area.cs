namespace Kerbstorm;

/// <summary>Middle of an area; every place belongs to the nearest one.</summary>
public readonly record struct Area(Roadside Kind, float East, float North);
