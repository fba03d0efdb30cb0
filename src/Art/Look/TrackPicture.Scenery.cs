namespace Kerbstorm;

partial class TrackPicture
{
    static float LandmarkSize(SKRect area) => 40 + MathF.Min(area.Width, area.Height) * .28f;

    /// <summary>Half the side of the largest square around this place that leaves the road free.</summary>
    static float Clearance(SKPoint[] road, SKPoint place, float verge)
    {
        float nearest = float.MaxValue;
        foreach (var point in road)
            nearest = MathF.Min(nearest, MathF.Max(MathF.Abs(point.X - place.X), MathF.Abs(point.Y - place.Y)));
        return nearest - verge;
    }

    /// <summary>What stands on the map: upright, however the map is turned, and never in front of the road.</summary>
    sealed class Scenery
    {
        sealed record Standing(Prop Prop, float X, float Foot, float Size)
        {
            /// <param name="share">Of its width and height, from its foot up.</param>
            public SKRect Room(float share) => Rects.Box(X - Size * share / 2, Foot - Size * share, Size * share, Size * share);

            /// <summary>Where nothing else may stand.</summary>
            public SKRect Taken { get; init; }
        }

        readonly TrackPicture map;
        readonly SKRect area;
        readonly SKMatrix fit, toGround;
        readonly SKPoint[] road;
        readonly float scale, usual;
        readonly List<Standing> standing = [];

        public Scenery(TrackPicture map, SKRect area, SKMatrix fit)
        {
            this.map = map;
            this.area = area;
            this.fit = fit;
            toGround = fit.Invert();
            scale = fit.MapRadius(1);
            usual = 12 + MathF.Sqrt(area.Width * area.Height) * .068f;
            using var outline = map.Outline(every: 2);
            road = fit.MapPoints(outline.Points);
            PlaceLandmark();
            Strew();
            standing.Sort((a, b) => a.Foot.CompareTo(b.Foot));
        }

        /// <summary>Near its true place, and as large as the road lets it be.</summary>
        void PlaceLandmark()
        {
            const int steps = 16;
            const float sizeCounts = 20; // as much as so many units of way
            var site = fit.MapPoint(map.Plan.Landmark.East, -map.Plan.Landmark.North);
            Standing? best = null;
            float bestScore = float.MinValue;
            for (int i = 0; i < steps * steps; i++)
            {
                SKPoint middle = new(area.Left + area.Width * (i % steps + .5f) / steps, area.Top + area.Height * (i / steps + .5f) / steps);
                float toEdge = MathF.Min(MathF.Min(middle.X - area.Left, area.Right - middle.X), MathF.Min(middle.Y - area.Top, area.Bottom - middle.Y));
                float size = MathF.Min(LandmarkSize(area), 1.9f * MathF.Min(toEdge, Clearance(road, middle, Verge * scale)));
                float score = size * sizeCounts - SKPoint.Distance(middle, site);
                if (score < bestScore || !map.Look.IsPier && map.IsWater(toGround.MapPoint(middle.X, middle.Y + size / 2), size * .3f / scale))
                    continue;
                bestScore = score;
                best = new(map.Look.Centrepiece, middle.X, middle.Y + size / 2, size);
            }
            var room = best!.Room(1.1f);
            standing.Add(best with { Taken = room with { Bottom = room.Bottom + usual * .4f } }); // or tree tops would hide its foot
        }

        /// <summary>Chance chooses among what belongs to a place, and is the same each time.</summary>
        void Strew()
        {
            float wide = usual * .45f, tall = usual * .34f;
            int columns = (int)(area.Width / wide) + 2, rows = (int)(area.Height / tall) + 3;
            for (int turn = 0; turn < columns * rows; turn++)
            {
                int cell = (int)(turn * 7919L % (columns * rows)); // all of them, each far from the last
                float x = area.Left + (cell % columns + Noise.Hash(cell, 1) * .8f - .5f) * wide;
                float foot = area.Top + (cell / columns + Noise.Hash(cell, 2) * .8f) * tall;
                var things = ThingsAt(toGround.MapPoint(x, foot));
                if (things.Length == 0)
                    continue;
                var thing = things[(int)(Noise.Hash(cell, 3) * things.Length)];
                var one = new Standing(thing.Prop, x, foot, usual * thing.Size * (Noise.Hash(cell, 4) < .5f ? .9f : 1.08f));
                var room = one.Room(thing.Room);
                if (standing.Exists(other => other.Taken.IntersectsWith(room)) || Clearance(road, new(x, foot - one.Size / 2), Verge * scale) < one.Size / 2)
                    continue;
                standing.Add(one with { Taken = room });
            }
        }

        Mapscape.Thing[] ThingsAt(SKPoint ground)
        {
            if (map.IsWater(ground, -usual * .3f / scale))
                return map.Look.Afloat;
            return map.IsWater(ground, usual * .5f / scale) ? [] : map.Look.Beside(map.Plan.RoadsideAt(new(ground.X, 0, -ground.Y)));
        }

        /// <summary>What the road may run over.</summary>
        public void DrawFlat(SKCanvas c)
        {
            if (map.Look.Flat is not { } flat)
                return;
            float size = usual * 1.9f, wide = size * 1.7f, tall = size * .9f;
            for (int row = 0; row * tall < area.Height + size; row++)
                for (int column = 0; column * wide < area.Width + size; column++)
                {
                    float x = column + row % 2 * .5f + Noise.Hash(column, row) * .4f, y = row + Noise.Hash(column, row, 1) * .3f;
                    flat.Draw(c, area.Left + x * wide, area.Top + y * tall, size * (.7f + Noise.Hash(column, row, 2) * .5f));
                }
        }

        /// <summary>Most things stand there many times: each is drawn once in a size, and copied from then on.</summary>
        public void Draw(SKCanvas c)
        {
            Dictionary<(Prop, float), SKImage> stamps = [];
            var toPixels = c.TotalMatrix;
            foreach (var (prop, x, foot, size) in standing)
            {
                if (!stamps.TryGetValue((prop, size), out var stamp))
                    stamps[(prop, size)] = stamp = Stamp(prop, size, toPixels.ScaleX);
                var corner = toPixels.MapPoint(x - size, foot - size * 1.3f);
                c.Save();
                c.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(corner.X), MathF.Round(corner.Y)));
                c.DrawImage(stamp, 0, 0, SKSamplingOptions.Default);
                c.Restore();
            }
            foreach (var stamp in stamps.Values)
                stamp.Dispose();
        }

        static SKImage Stamp(Prop prop, float size, float pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(size * 2 * pixels), (int)MathF.Ceiling(size * 1.7f * pixels)));
            surface.Canvas.Scale(pixels);
            prop.Draw(surface.Canvas, size, size * 1.3f, size);
            return surface.Snapshot();
        }
    }
}
