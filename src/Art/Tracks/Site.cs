namespace Kerbstorm;

/// <summary>Where the landmark stands and which way it faces: degrees clockwise from north.</summary>
public readonly record struct Site(Landmark Kind, float East, float North, float Facing, float Size = 1);
