namespace Kerbstorm;

/// <summary>
/// Cars that are no model of the garage, for painted scenes: a coarse hull, projected and flat-shaded once per body and paint.
/// Those that race have a <see cref="CarPicture"/>.
/// </summary>
public static class Cars
{
    /// <summary>One cross-section of the hull: position along the car, three heights, crown, two half widths.</summary>
    readonly record struct Rib(float X, float Sill, float Belt, float Shoulder, float Crown, float WidthBelt, float WidthShoulder);
    readonly record struct Cabin(float RearBase, float RearTop, float FrontTop, float FrontBase, float Base, float Roof, float WidthBase, float WidthRoof);
    sealed record Model(Rib[] Ribs, Cabin Cabin, float Axle, float Wheel, float Wing);

    static readonly Dictionary<CarBody, Model> models = new()
    {
        [CarBody.Street] = new([new(-1.85f, .42f, .62f, .92f, .98f, .78f, .72f), new(-1.5f, .3f, .6f, .98f, 1.03f, .9f, .82f), new(0, .27f, .58f, .95f, 1f, .92f, .85f), new(.95f, .27f, .56f, .9f, .96f, .91f, .83f), new(1.55f, .3f, .54f, .8f, .86f, .88f, .76f), new(1.85f, .38f, .52f, .64f, .68f, .76f, .66f)],
            new(-1.75f, -1.3f, .1f, .85f, .97f, 1.5f, .76f, .6f), 1.15f, .36f, 0),
        [CarBody.Offroad] = new([new(-2f, .62f, .85f, 1.18f, 1.24f, .88f, .82f), new(-1.75f, .55f, .85f, 1.25f, 1.3f, .98f, .9f), new(0, .52f, .82f, 1.24f, 1.28f, .98f, .92f), new(1f, .52f, .82f, 1.22f, 1.27f, .98f, .92f), new(1.75f, .55f, .82f, 1.15f, 1.2f, .97f, .88f), new(1.98f, .6f, .8f, 1.04f, 1.08f, .88f, .8f)],
            new(-1.85f, -1.7f, .3f, .8f, 1.25f, 1.82f, .84f, .72f), 1.25f, .52f, 0),
        [CarBody.Drift] = new([new(-2.15f, .44f, .64f, .92f, .96f, .8f, .74f), new(-1.75f, .3f, .6f, .98f, 1.02f, .94f, .86f), new(-.6f, .25f, .56f, .92f, .97f, .94f, .85f), new(.6f, .25f, .54f, .86f, .91f, .93f, .84f), new(1.6f, .27f, .5f, .76f, .81f, .93f, .8f), new(2.12f, .34f, .47f, .58f, .61f, .78f, .66f)],
            new(-1.65f, -.8f, .05f, .85f, .94f, 1.34f, .74f, .56f), 1.35f, .37f, 1.22f),
        [CarBody.Race] = new([new(-2.2f, .4f, .6f, .86f, .9f, .86f, .8f), new(-1.7f, .24f, .55f, .94f, .98f, 1.02f, .92f), new(-.6f, .2f, .48f, .8f, .9f, .94f, .8f), new(.6f, .2f, .46f, .76f, .82f, .95f, .8f), new(1.45f, .2f, .46f, .84f, .74f, 1f, .86f), new(2.25f, .22f, .36f, .48f, .5f, .86f, .68f)],
            new(-1.5f, -.55f, .15f, 1.05f, .84f, 1.2f, .66f, .48f), 1.4f, .39f, 1.26f),
        [CarBody.StreetOffroad] = new([new(-1.9f, .56f, .76f, 1.04f, 1.1f, .8f, .74f), new(-1.55f, .44f, .74f, 1.12f, 1.16f, .94f, .85f), new(0, .4f, .7f, 1.08f, 1.12f, .94f, .87f), new(.95f, .4f, .7f, 1.02f, 1.08f, .94f, .86f), new(1.6f, .44f, .68f, .92f, .98f, .92f, .8f), new(1.9f, .5f, .66f, .8f, .84f, .8f, .7f)],
            new(-1.75f, -1.15f, .1f, .85f, 1.08f, 1.58f, .78f, .62f), 1.2f, .45f, 1.5f),
    };

    static readonly Dictionary<(CarBody, SKColor, SKColor), (SKPicture Picture, SKRect Bounds)> drawn = [];
    static readonly Vector3 light = Vector3.Normalize(new(-.5f, .8f, .42f));
    static readonly SKColor glass = Tone.Hex(0x1A2A66), tyre = Tone.Hex(0x161A33), rim = Tone.Hex(0xD5DCFF);

    public static Picture Picture(CarBody body, SKColor paint, SKColor stripe) =>
        new Painting((canvas, area) => Draw(canvas, body, paint, stripe, area.MidX, area.Bottom, area.Width));

    /// <param name="y">Ground line.</param>
    public static void Draw(SKCanvas c, CarBody body, SKColor paint, SKColor stripe, float cx, float y, float width)
    {
        var key = (body, paint, stripe);
        if (!drawn.TryGetValue(key, out var car))
            drawn[key] = car = new Painter(models[body], paint, stripe).Paint();
        float scale = width / car.Bounds.Width;
        var area = Rects.Box(cx - width * .54f, y - car.Bounds.Height * scale - 2, width * 1.08f, car.Bounds.Height * scale + width * .06f + 4);
        var sprite = new SpriteKey(car.Picture, width);
        if (!Sprites.Copy(c, sprite, area))
            Make(c, sprite, area, car.Picture, car.Bounds, cx, y, scale);
    }

    static void Make(SKCanvas canvas, in SpriteKey key, SKRect area,
        SKPicture picture, SKRect bounds, float cx, float y, float scale) => Sprites.Make(canvas, key, area, c =>
    {
        c.Save();
        c.Translate(cx - bounds.MidX * scale, y - bounds.Bottom * scale);
        c.Scale(scale);
        c.DrawOval(bounds.MidX, bounds.Bottom - .3f, bounds.Width * .52f, .42f, Brush.Fill(Tone.Ink.Fade(.45f)));
        c.DrawPicture(picture);
        c.Restore();
    });

    sealed class Painter(Model model, SKColor paint, SKColor stripe)
    {
        readonly record struct Face(SKPoint[] Points, SKColor Colour);
        static readonly (float Sin, float Cos) turn = MathF.SinCos(float.DegreesToRadians(38)); // from its side towards its front
        readonly List<Face> faces = [];
        SKRect bounds = SKRect.Empty;
        const float Pitch = .2f, Distance = 11;

        Vector3 View(Vector3 p)
        {
            float x = -turn.Cos * p.X + turn.Sin * p.Z, z = turn.Sin * p.X + turn.Cos * p.Z;
            return new(x, p.Y * MathF.Cos(Pitch) - z * MathF.Sin(Pitch), p.Y * MathF.Sin(Pitch) + z * MathF.Cos(Pitch));
        }

        SKPoint Project(Vector3 v)
        {
            float k = Distance / (Distance - v.Z);
            return new(v.X * k, -v.Y * k);
        }

        public (SKPicture, SKRect) Paint()
        {
            using var recorder = new SKPictureRecorder();
            var c = recorder.BeginRecording(new SKRect(-5, -5, 5, 5));
            Wheels(c, 1, .34f);
            Wheels(c, -1, .34f);
            Hull();
            Flush(c);
            Arches();
            Flush(c);
            Wing();
            Flush(c);
            Greenhouse();
            Flush(c);
            Wheels(c, 1, .07f);
            return (recorder.EndRecording(), bounds);
        }

        void Hull()
        {
            var r = model.Ribs;
            int last = r.Length - 1;
            var centre = new Vector3(0, .6f, 0);
            foreach (int side in (int[])[1, -1])
                for (int i = 0; i < last; i++)
                    for (int k = 0; k < 3; k++)
                    {
                        SKColor colour = k == 0 ? paint.Shade(.35f) : paint;
                        Vector3[] quad = [At(r[i], k, side), At(r[i + 1], k, side), At(r[i + 1], k + 1, side), At(r[i], k + 1, side)];
                        Add(quad, colour, centre with { X = quad[0].X / 2 + quad[1].X / 2 });
                        bool lamp = k == 1 && (i == 0 || i == last - 1);
                        if (lamp)
                            Add(Shrink(quad, .72f), i == 0 ? Tone.Negative : Tone.Hex(0xFFF4C4), centre with { X = quad[0].X / 2 + quad[1].X / 2 }, glow: true);
                    }
            for (int i = 0; i < last; i++)
                Add([At(r[i], 3, 1), At(r[i + 1], 3, 1), At(r[i + 1], 3, -1), At(r[i], 3, -1)], stripe, centre);
            foreach (var (rib, front) in new[] { (r[0], false), (r[last], true) })
                for (int k = 0; k < 3; k++)
                {
                    Vector3[] band = [At(rib, k, 1), At(rib, k, -1), At(rib, k + 1, -1), At(rib, k + 1, 1)];
                    Add(band, k == 0 ? paint.Shade(.35f) : paint, centre);
                    if (k == 0)
                        Add(Shrink(band, .74f), Tone.Ink, centre, glow: true);
                    if (k != 1)
                        continue;
                    Add(front ? Shrink(band, .42f, .6f) : Shrink(band, .97f, .9f), Tone.Ink, centre, glow: true);
                    foreach (var (from, to) in new[] { (.04f, .26f), (.74f, .96f) })
                        Add([Lerp(band, from, .2f), Lerp(band, to, .2f), Lerp(band, to, .85f), Lerp(band, from, .85f)],
                            front ? Tone.Hex(0xFFF4C4) : Tone.Hex(0xFF5B6B), centre, glow: true);
                }
        }

        static Vector3 At(Rib r, int row, int side) => row switch
        {
            0 => new(r.X, r.Sill, side * (r.WidthBelt - .06f)),
            1 => new(r.X, r.Belt, side * r.WidthBelt),
            2 => new(r.X, r.Shoulder, side * r.WidthShoulder),
            _ => new(r.X, r.Crown, side * .24f),
        };

        void Greenhouse()
        {
            var g = model.Cabin;
            var centre = new Vector3(0, g.Base, 0);
            Vector3 P(float x, bool top, int side) => new(x, top ? g.Roof - (x == g.RearTop ? .03f : 0) : g.Base, side * (top ? g.WidthRoof : g.WidthBase));
            foreach (int s in (int[])[1, -1])
            {
                Vector3[] side = [P(g.RearBase, false, s), P(g.RearTop, true, s), P(g.FrontTop, true, s), P(g.FrontBase, false, s)];
                float middle = (g.RearTop + g.FrontTop) / 2 + .05f;
                Add(side, paint, centre);
                Vector3 low = P(middle, false, s), high = P(middle, true, s);
                Add(Shrink([side[0], side[1], high, low], .8f), glass, centre);
                Add(Shrink([low, high, side[2], side[3]], .8f), glass, centre);
            }
            Vector3[] rear = [P(g.RearBase, false, 1), P(g.RearTop, true, 1), P(g.RearTop, true, -1), P(g.RearBase, false, -1)];
            Vector3[] front = [P(g.FrontBase, false, 1), P(g.FrontTop, true, 1), P(g.FrontTop, true, -1), P(g.FrontBase, false, -1)];
            Add(rear, paint, centre);
            Add(Shrink(rear, .86f), glass, centre);
            Add(front, paint, centre);
            Add(Shrink(front, .87f), glass, centre);
            // A light band across the windscreen.
            Vector3[] pane = [front[3], front[0], front[1], front[2]];
            Add([Lerp(pane, .2f, .1f), Lerp(pane, .42f, .1f), Lerp(pane, .62f, .9f), Lerp(pane, .4f, .9f)], glass.Lit(.35f), centre);
            Vector3[] roof = [P(g.RearTop, true, 1), P(g.FrontTop, true, 1), P(g.FrontTop, true, -1), P(g.RearTop, true, -1)];
            Add(roof, paint, centre);
            Add([roof[0] with { Z = .24f }, roof[1] with { Z = .24f }, roof[2] with { Z = -.24f }, roof[3] with { Z = -.24f }], stripe, centre);
        }

        /// <summary>A point on a face given as near-right, near-left, far-left, far-right.</summary>
        static Vector3 Lerp(Vector3[] q, float across, float up) =>
            Vector3.Lerp(Vector3.Lerp(q[0], q[1], across), Vector3.Lerp(q[3], q[2], across), up);

        void Wing()
        {
            if (model.Wing == 0)
                return;
            float x = model.Ribs[0].X, y = model.Wing, w = model.Ribs[1].WidthBelt - .06f;
            var below = new Vector3(x, 0, 0);
            foreach (float s in (float[])[.5f, -.5f])
                foreach (float inside in (float[])[2, -2]) // thin post: both sides count
                    Add([new(x + .15f, y - .5f, s), new(x + .3f, y - .5f, s), new(x + .3f, y, s), new(x + .15f, y, s)], paint.Shade(.6f), new(x, y, inside));
            Add([new(x - .05f, y, w), new(x + .4f, y - .06f, w), new(x + .4f, y - .06f, -w), new(x - .05f, y, -w)], stripe, below);
            Add([new(x - .05f, y, w), new(x - .05f, y - .1f, w), new(x - .05f, y - .1f, -w), new(x - .05f, y, -w)], stripe, new(x + 1, y, 0));
            Add([new(x + .4f, y - .06f, w), new(x + .4f, y - .14f, w), new(x + .4f, y - .14f, -w), new(x + .4f, y - .06f, -w)], stripe, new(x - 1, y, 0));
        }

        void Arches()
        {
            float z = model.Ribs[1].WidthBelt + .015f;
            foreach (float x in (float[])[model.Axle, -model.Axle])
                Add([.. Enumerable.Range(0, 13).Select(i => Rim(x, z, model.Wheel * 1.2f, -15 + i * 17.5f))], Tone.Ink, Vector3.Zero with { X = x, Y = .4f }, glow: true);
        }

        Vector3 Rim(float x, float z, float r, float degrees) =>
            new(x + r * MathF.Cos(degrees * MathF.PI / 180), model.Wheel + r * MathF.Sin(degrees * MathF.PI / 180), z);

        void Wheels(SKCanvas c, int side, float thick)
        {
            float outer = side * (model.Ribs[1].WidthBelt + .03f), inner = outer - side * thick, r = model.Wheel;
            foreach (float x in (float[])[-model.Axle * side, model.Axle * side])
            {
                var tread = Circle(x, inner, r).Concat(Circle(x, outer, r)).ToList();
                foreach (var p in tread)
                    Grow(p);
                using (var path = Brush.Polygon(Around(tread)))
                    c.DrawPath(path, Brush.Fill(tyre));
                if (side < 0)
                    continue;
                Disc(c, x, outer, r, tyre.Lit(.1f));
                Disc(c, x, outer, r * .7f, rim.Shade(.45f));
                for (int i = 0; i < 5; i++)
                {
                    Vector3 a = Rim(x, outer, r * .68f, i * 72 + 78), b = Rim(x, outer, r * .68f, i * 72 + 102), m = new(x, r, outer);
                    c.DrawPath(Brush.Polygon(Flat(a), Flat(b), Flat(m + (b - m) * .15f), Flat(m + (a - m) * .15f)), Brush.Fill(rim));
                }
                Disc(c, x, outer, r * .2f, paint);
            }
        }

        void Disc(SKCanvas c, float x, float z, float r, SKColor colour)
        {
            using var path = Brush.Polygon([.. Circle(x, z, r)]);
            c.DrawPath(path, Brush.Fill(colour));
        }

        IEnumerable<SKPoint> Circle(float x, float z, float r) => Enumerable.Range(0, 18).Select(i => Flat(Rim(x, z, r, i * 20)));

        /// <summary>Outline around a cloud of points (upper and lower chain).</summary>
        static SKPoint[] Around(List<SKPoint> points)
        {
            points.Sort((a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
            var hull = new List<SKPoint>();
            for (int pass = 0; pass < 2; pass++, points.Reverse())
            {
                int start = hull.Count;
                foreach (var p in points)
                {
                    while (hull.Count - start >= 2 && Turn(hull[^2], hull[^1], p) <= 0)
                        hull.RemoveAt(hull.Count - 1);
                    hull.Add(p);
                }
                hull.RemoveAt(hull.Count - 1);
            }
            return [.. hull];
        }

        static float Turn(SKPoint a, SKPoint b, SKPoint p) => (b.X - a.X) * (p.Y - a.Y) - (b.Y - a.Y) * (p.X - a.X);

        SKPoint Flat(Vector3 p) => Project(View(p));

        static Vector3[] Shrink(Vector3[] q, float by, float? vertical = null)
        {
            var m = q.Aggregate(Vector3.Zero, (a, b) => a + b) / q.Length;
            return [.. q.Select(p => m + (p - m) * new Vector3(by, vertical ?? by, by))];
        }

        /// <param name="inside">Any point behind the face: tells its outer side.</param>
        void Add(Vector3[] corners, SKColor colour, Vector3 inside, bool glow = false)
        {
            var v = corners.Select(View).ToArray();
            var middle = v.Aggregate(Vector3.Zero, (a, b) => a + b) / v.Length;
            var normal = Vector3.Normalize(Vector3.Cross(v[2] - v[0], v[^1] - v[1]));
            if (Vector3.Dot(normal, middle - View(inside)) < 0)
                normal = -normal;
            if (Vector3.Dot(normal, new Vector3(0, 0, Distance) - middle) <= 0)
                return;
            float d = Vector3.Dot(normal, light);
            var shaded = glow ? colour : d > .62f ? colour.Lit((d - .62f) * .75f) : colour.Shade(MathF.Min(.72f, (.62f - d) * .62f));
            var flat = v.Select(Project).ToArray();
            foreach (var p in flat)
                Grow(p);
            faces.Add(new(flat, shaded));
        }

        void Grow(SKPoint p) => bounds = bounds.IsEmpty ? new(p.X, p.Y, p.X + .001f, p.Y + .001f)
            : new(MathF.Min(bounds.Left, p.X), MathF.Min(bounds.Top, p.Y), MathF.Max(bounds.Right, p.X), MathF.Max(bounds.Bottom, p.Y));

        void Flush(SKCanvas c)
        {
            foreach (var f in faces)
            {
                using var path = Brush.Polygon(f.Points);
                c.DrawPath(path, Brush.Line(f.Colour, .012f)); // closes the hairline between neighbours
                c.DrawPath(path, Brush.Fill(f.Colour));
            }
            faces.Clear();
        }
    }
}
