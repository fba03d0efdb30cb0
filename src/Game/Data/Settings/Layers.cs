namespace Kerbstorm;

/// <summary>What the numbers of physics layers mean. The masks and sounds of the settings go by them.</summary>
public static class Layers
{
    public const int Car = 8, Road = 9, BrakingGround = 10, Wall = 11;
    public const int CarMask = 1 << Car, RoadMask = 1 << Road, GroundMask = RoadMask | 1 << BrakingGround;
}
