namespace Kerbstorm;

/// <summary>Round piece of sea or lake, or a canal when it has a length to the east. Roads cross it on a quay.</summary>
public readonly record struct Water(float East, float North, float Radius, float Length = 0);
