namespace Kerbstorm;

/// <summary>
/// The closed centre line of a layout, from the start line round to the start line. Picture, physics, progress and drivers all follow this one line.
/// </summary>
public sealed class RoadPath
{
    public const int GridPlaces = 10;
    public const float LaneGap = 4, HalfRoad = 10, Wall = 15;
    const float Step = 3;

    static readonly Dictionary<(string, int), RoadPath> known = [];

    readonly Vector3[] points;
    readonly float step;

    /// <param name="track">Its asset name, such as "PierLoop".</param>
    /// <param name="layout">From 1.</param>
    public static RoadPath Of(string track, int layout)
    {
        lock (known)
            return known.TryGetValue((track, layout), out var path) ? path : known[(track, layout)] = new(TrackPlans.Get(track).Layouts[layout - 1]);
    }

    public RoadPath(RoadLayout layout)
    {
        var fine = Lay(layout.Road);
        if (layout.Reversed)
            fine.Reverse();
        var start = OnMap(layout.StartEast, layout.StartNorth);
        int first = Enumerable.Range(0, fine.Count).MinBy(i => Vector3.DistanceSquared(fine[i] with { Y = 0 }, start));
        fine = [.. fine[first..], .. fine[..first]];

        for (int i = 0; i < fine.Count; i++)
            Length += Vector3.Distance(fine[i], fine[(i + 1) % fine.Count]);
        int count = (int)(Length / Step / 12) * 12;            // a multiple of 12 lets kerbs, dashes and walls close their pattern
        step = Length / count;
        points = new Vector3[count];
        float passed = 0;
        int next = 0;
        for (int i = 0; i < fine.Count && next < count; i++)
        {
            Vector3 a = fine[i], b = fine[(i + 1) % fine.Count];
            float part = Vector3.Distance(a, b);
            while (next < count && next * step <= passed + part)
            {
                points[next] = Vector3.Lerp(a, b, (next * step - passed) / part);
                next++;
            }
            passed += part;
        }
    }

    public float Length { get; }

    /// <summary>Samples a lap, about 3 m apart.</summary>
    public int Count => points.Length;

    public static Vector3 OnMap(float east, float north) => new(east, 0, north);

    /// <summary>Straights and arcs about every metre; the height runs from the middle of one bend to the middle of the next.</summary>
    static List<Vector3> Lay(Corner[] road)
    {
        var line = new List<Vector3>();
        var middles = new List<int>();
        for (int i = 0; i < road.Length; i++)
        {
            Corner before = road[(i + road.Length - 1) % road.Length], here = road[i], after = road[(i + 1) % road.Length];
            Vector3 corner = OnMap(here.East, here.North);
            Vector3 arrive = Vector3.Normalize(corner - OnMap(before.East, before.North)), leave = Vector3.Normalize(OnMap(after.East, after.North) - corner);
            float turn = MathF.Acos(Math.Clamp(Vector3.Dot(arrive, leave), -1, 1));
            Vector3 from = corner - arrive * (here.Radius * MathF.Tan(turn / 2)), inward = Vector3.Normalize(leave - arrive * Vector3.Dot(leave, arrive));
            if (line.Count > 0)
                Connect(line, line[^1], from);
            int steps = (int)MathF.Ceiling(turn * here.Radius);
            middles.Add(line.Count + steps / 2);
            for (int k = 0; k <= steps; k++)
            {
                var (s, c) = MathF.SinCos(turn * k / steps);
                line.Add(from + arrive * (s * here.Radius) + inward * ((1 - c) * here.Radius));
            }
        }
        Connect(line, line[^1], line[0]);

        for (int i = 0; i < road.Length; i++)
        {
            int from = middles[i], to = middles[(i + 1) % road.Length] + (i + 1 == road.Length ? line.Count : 0);
            for (int k = from; k < to; k++)
                line[k % line.Count] = line[k % line.Count] with
                {
                    Y = float.Lerp(road[i].Height, road[(i + 1) % road.Length].Height,
                    Tint.Smooth((k - from) / (float)(to - from)))
                };
        }
        return Soften(Soften(line, 7), 7);                      // the wheel turns gradually into a bend
    }

    static void Connect(List<Vector3> line, Vector3 from, Vector3 to)
    {
        int steps = (int)Vector3.Distance(from, to);
        for (int k = 1; k < steps; k++)
            line.Add(Vector3.Lerp(from, to, (float)k / steps));
    }

    static List<Vector3> Soften(List<Vector3> line, int reach)
    {
        var soft = new List<Vector3>(line.Count);
        for (int i = 0; i < line.Count; i++)
        {
            var sum = Vector3.Zero;
            for (int k = -reach; k <= reach; k++)
                sum += line[(i + k + line.Count) % line.Count];
            soft.Add(sum / (2 * reach + 1));
        }
        return soft;
    }

    public Vector3 Point(int i) => points[(i % points.Length + points.Length) % points.Length];

    /// <summary>Exact frame at a sample; the meshes are built from these.</summary>
    public RoadFrame Sample(int i) => Frame(Point(i), Point(i + 1) - Point(i - 1));

    /// <summary>The road so many metres after the start line; any distance is good, negative ones too.</summary>
    public RoadFrame At(float distance)
    {
        float place = distance / step;
        int i = (int)MathF.Floor(place);
        float t = place - i;
        return Frame(Vector3.Lerp(Point(i), Point(i + 1), t),
            Vector3.Lerp(Vector3.Normalize(Point(i + 1) - Point(i - 1)), Vector3.Normalize(Point(i + 2) - Point(i)), t));
    }

    /// <summary>Where the middle of a car stands before the start: rows of three, nearest to the line first.</summary>
    public RoadFrame GridPlace(int index)
    {
        var place = At(-10.4f - index / 3 * 9 - index % 3 * 1.5f);
        return place with { Position = place.At((index % 3 - 1) * LaneGap) };
    }

    static RoadFrame Frame(Vector3 position, Vector3 forward)
    {
        forward = Vector3.Normalize(forward);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, forward));
        return new(position, forward, right, Vector3.Cross(forward, right));
    }

    /// <summary>1 / radius, positive in right-hand bends.</summary>
    public float Bend(int i)
    {
        Vector3 a = Sample(i - 2).Forward, b = Sample(i + 2).Forward;
        return MathF.Asin(Math.Clamp(a.Z * b.X - a.X * b.Z, -1, 1)) / (4 * step);
    }

    /// <summary>Points of the line at equal distances of about 15 metres, the first one on the start line.</summary>
    public Vector3[] Waypoints()
    {
        const float spacing = 15;
        int count = (int)MathF.Round(Length / spacing);
        return [.. Enumerable.Range(0, count).Select(i => At(i * Length / count).Position)];
    }

    /// <summary>The sample that lies nearest to a place on the map.</summary>
    public int Nearest(float east, float north)
    {
        var place = OnMap(east, north);
        return Enumerable.Range(0, Count).MinBy(i => Vector3.DistanceSquared(points[i] with { Y = 0 }, place));
    }

    /// <summary>Distance to the centre line and the height of the road around a place.</summary>
    public (float Distance, float Height) Near(float x, float z)
    {
        float nearest = float.MaxValue, sum = 0, weights = 0;
        for (int i = 0; i < points.Length; i += 2)
        {
            float dx = points[i].X - x, dz = points[i].Z - z, d = dx * dx + dz * dz;
            nearest = MathF.Min(nearest, d);
            float w = 1 / (d * d + 1);
            sum += w * points[i].Y;
            weights += w;
        }
        return (MathF.Sqrt(nearest), sum / weights);
    }
}
