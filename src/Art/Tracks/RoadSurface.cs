namespace Kerbstorm;

/// <summary>
/// Something along a road that cars drive on or bump into, as triangles. The solid side is the one where <c>Cross(b - a, c - a)</c> points.
/// </summary>
public sealed record RoadSurface(Vector3[] Vertices, int[] Indices)
{
    /// <summary>Far above the barrier that is seen: mines and missiles throw cars high.</summary>
    const float WallHeight = 30;

    public static RoadSurface Road(RoadPath path) =>
        Strip(path, new(-RoadPath.HalfRoad, 0), new(-RoadPath.HalfRoad / 3, 0), new(RoadPath.HalfRoad / 3, 0), new(RoadPath.HalfRoad, 0));

    /// <summary>Braking ground between the road and a wall.</summary>
    /// <param name="side">-1 left, 1 right.</param>
    public static RoadSurface Verge(RoadPath path, int side) =>
        side < 0 ? Strip(path, new(-RoadPath.Wall - 1, 0), new(-RoadPath.HalfRoad, 0)) : Strip(path, new(RoadPath.HalfRoad, 0), new(RoadPath.Wall + 1, 0));

    public static RoadSurface Wall(RoadPath path, int side)
    {
        Vector2 foot = new(side * RoadPath.Wall, -1), top = new(side * RoadPath.Wall, WallHeight);
        return side < 0 ? Strip(path, top, foot) : Strip(path, foot, top);
    }

    /// <summary>A closed ribbon along the road through points given as (to the right, up).</summary>
    static RoadSurface Strip(RoadPath path, params ReadOnlySpan<Vector2> profile)
    {
        const int every = 2;                                   // samples; a longer step would cut into the bends
        int rows = path.Count / every, columns = profile.Length;
        var vertices = new Vector3[rows * columns];
        var indices = new List<int>(rows * (columns - 1) * 6);
        for (int row = 0; row < rows; row++)
        {
            var f = path.Sample(row * every);
            for (int c = 0; c < columns; c++)
                vertices[row * columns + c] = f.At(profile[c].X) + Vector3.UnitY * profile[c].Y;
            int here = row * columns, next = (row + 1) % rows * columns;
            for (int c = 0; c < columns - 1; c++)
                indices.AddRange([here + c, next + c, next + c + 1, here + c, next + c + 1, here + c + 1]);
        }
        return new(vertices, [.. indices]);
    }
}
