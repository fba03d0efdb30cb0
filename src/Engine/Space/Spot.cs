namespace Engine;

/// <summary>One soft shape: the glow of a lamp, the dark below a car, a flame, a ring on the road.</summary>
public sealed class Spot(SoftShape shape) : Soft
{
    /// <summary>Faces the camera; or lies on the ground it stands on; or reaches forward from its place, like a flame.</summary>
    public enum Pose { Facing, Lying, Reaching }

    public SoftShape Shape { get; set; } = shape;
    public Pose Stands { get; set; }
    /// <summary>Half its width and height; of one that reaches forward half its width and its whole length.</summary>
    public Vector2 Size { get; set; } = Vector2.One;
    /// <summary>Of one that reaches forward: how opaque its far end is.</summary>
    public float EndOpacity { get; set; }
    /// <summary>Share by which its size changes all the time.</summary>
    public float Flicker { get; set; }
    /// <summary>Height above a road that mirrors it when it is wet; 0 for none.</summary>
    public float AboveRoad { get; set; }

    protected internal override void Draw(Shot shot)
    {
        var place = Position;
        var rotation = Rotation;
        var size = Size;
        if (Flicker > 0)
            size *= 1 + Flicker * (Noise.Hash((int)(Time.Now * 40), (int)(place.X * 90)) - 0.5f);
        if (Stands == Pose.Facing)
            shot.Air.Facing(shot.View, Shape, place, size, Colour, Opacity);
        else if (Stands == Pose.Lying)
            shot.Ground.Add(Shape, place, Vector3.Transform(Vector3.UnitX, rotation) * size.X, Vector3.Transform(Vector3.UnitZ, rotation) * size.Y, Colour, Opacity);
        else
            shot.Air.Ribbon(shot.View, Shape, place, place + Vector3.Transform(Vector3.UnitZ, rotation) * size.Y, size.X, Colour, Opacity, EndOpacity);
        if (AboveRoad > 0 && shot.Surroundings.Wet > 0)
        {
            var up = Vector3.Transform(Vector3.UnitY, rotation);
            shot.Reflect(place - up * AboveRoad, up, Size.X * 0.23f, Size.X * 3.65f, Colour, Opacity * 0.95f);
        }
    }
}
