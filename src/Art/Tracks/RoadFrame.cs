namespace Kerbstorm;

/// <summary>A place on a road; forward, right and up are unit vectors.</summary>
public readonly record struct RoadFrame(Vector3 Position, Vector3 Forward, Vector3 Right, Vector3 Up)
{
    public Vector3 At(float side, float height = 0) => Position + Right * side + Up * height;

    /// <summary>Local space at this place: x to the right of the road, y up from it, z along it.</summary>
    public Matrix4x4 Matrix(float side = 0)
    {
        var p = At(side);
        return new(Right.X, Right.Y, Right.Z, 0, Up.X, Up.Y, Up.Z, 0, Forward.X, Forward.Y, Forward.Z, 0, p.X, p.Y, p.Z, 1);
    }
}
