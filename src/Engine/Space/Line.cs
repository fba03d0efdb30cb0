namespace Engine;

/// <summary>A band along points in its own coordinates: the range of a booster, a laser, a lightning.</summary>
public sealed class Line : Soft
{
    public SoftShape Shape { get; set; } = SoftShape.Beam;
    public List<Vector3> Points { get; } = [];
    public float Width { get; set; } = 0.2f;
    /// <summary>Lies on the ground in place of facing the camera.</summary>
    public bool Lies { get; set; }
    public bool IsClosed { get; set; }

    /// <summary>Becomes a circle on the ground.</summary>
    public Line Circle(float radius)
    {
        const int corners = 48;
        Points.Clear();
        for (int i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / corners);
            Points.Add(new(sin * radius, 0, cos * radius));
        }
        Lies = IsClosed = true;
        return this;
    }

    protected internal override void Draw(Shot shot)
    {
        if (Points.Count < 2)
            return;
        var toWorld = ToWorld;
        var up = Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitY, toWorld));
        var from = Vector3.Transform(IsClosed ? Points[^1] : Points[0], toWorld);
        var sideBefore = IsClosed ? Side(up, from - Vector3.Transform(Points[^2], toWorld)) : default;
        for (int i = IsClosed ? 0 : 1; i < Points.Count; i++)
        {
            var to = Vector3.Transform(Points[i], toWorld);
            if (!Lies)
                shot.Air.Ribbon(shot.View, Shape, from, to, Width / 2, Colour, Opacity, Opacity);
            else if (from != to)
            {
                // Each piece begins as the last one ended, or bends would show gaps.
                Vector3 side = Side(up, to - from), start = sideBefore == default ? side : sideBefore;
                shot.Ground.Add(Shape, from - start, from + start, to + side, to - side, Colour, Opacity, Opacity);
                sideBefore = side;
            }
            from = to;
        }
    }

    Vector3 Side(Vector3 up, Vector3 along) => along == default ? default : Vector3.Normalize(Vector3.Cross(up, along)) * (Width / 2);
}
