namespace Kerbstorm;

/// <summary>A track from above, with its landmark and what stands beside the road. It fills a rectangle of any shape.</summary>
/// <param name="layout">From 1.</param>
public sealed partial class TrackPicture(TrackPlan plan, int layout) : Picture
{
    // In metres. The road is drawn wider than it is, or small pictures would lose it.
    const float RoadWidth = 30, Verge = RoadWidth / 2 + 11, Margin = 62;
    const float Smaller = .85f;

    SKRect bounds;
    float clearing;

    TrackPlan Plan => plan;
    TrackTheme Theme => plan.Theme;
    RoadPath Road => field ??= RoadPath.Of(plan.Asset, layout);
    Mapscape Look => field ??= Mapscape.Of(plan);

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        var key = new SpriteKey(this, area.Width, area.Height);
        if (!Sprites.Copy(canvas, key, area))
            Make(canvas, key, area);
    }

    /// <summary>Where the road is after that share of a lap, in the picture drawn into this area.</summary>
    public Vector2 PlaceIn(SKRect area, float share)
    {
        var place = OnMap(Road.At((share + 1) % 1 * Road.Length).Position);
        return FitInto(area).MapPoint(place);
    }

    /// <summary>
    /// From the map's metres into the area; on its side, if it is larger that way. Where the landmark finds no room
    /// between the road, the road moves aside for it.
    /// </summary>
    SKMatrix FitInto(SKRect area)
    {
        if (bounds.IsEmpty)
            Measure();
        float upright = Math.Min(area.Width / bounds.Width, area.Height / bounds.Height);
        float turned = Math.Min(area.Width / bounds.Height, area.Height / bounds.Width);
        float scale = Math.Max(upright, turned), landmark = LandmarkSize(area);
        var fit = Centred(scale);
        if (clearing * scale >= landmark)
            return fit;

        if (Spare(fit).Length() + (Margin - Verge) * scale < landmark)
        {
            scale *= Smaller;
            fit = Centred(scale);
        }
        var spare = Spare(fit);
        float missing = landmark - (Margin - Verge) * scale - spare.Length() / 2;
        var aside = Vector2.Normalize(spare) * Math.Clamp(missing, 0, spare.Length() / 2);
        var farEnd = new Vector2(area.MidX, area.MidY) + Vector2.Normalize(spare) * new Vector2(area.Width, area.Height) / 2;
        if (!IsWater(fit.Invert().MapPoint(farEnd), 0))
            aside = -aside;
        return fit.PostConcat(SKMatrix.CreateTranslation(aside.X, aside.Y));

        SKMatrix Centred(float scale) => SKMatrix.CreateTranslation(-bounds.MidX, -bounds.MidY)
            .PostConcat(SKMatrix.CreateRotationDegrees(turned > upright ? 90 : 0))
            .PostConcat(SKMatrix.CreateScaleTranslation(scale, scale, area.MidX, area.MidY));

        // What the road leaves over, along the side where that is more.
        Vector2 Spare(SKMatrix fit)
        {
            var taken = fit.MapRect(bounds);
            float wide = area.Width - taken.Width, tall = area.Height - taken.Height;
            return wide > tall ? new(wide, 0) : new(0, Math.Max(tall, 1));
        }
    }

    void Measure()
    {
        const int steps = 20;
        using var road = Outline();
        var points = road.Points;
        bounds = road.Bounds.Inset(-Margin);
        for (int i = 0; i < steps * steps; i++)
        {
            SKPoint place = new(bounds.Left + bounds.Width * (i % steps) / steps, bounds.Top + bounds.Height * (i / steps) / steps);
            clearing = Math.Max(clearing, 2 * Clearance(points, place, Verge));
        }
    }

    /// <param name="every">Of the road's points, three metres apart. A fine outline takes long to paint.</param>
    SKPath Outline(int every = 3) => Brush.Polygon([.. Enumerable.Range(0, Road.Count / every).Select(i => OnMap(Road.Point(i * every)))]);

    void Make(SKCanvas canvas, in SpriteKey key, SKRect area) => Sprites.Make(canvas, key, area, c =>
    {
        using var frame = new SKRoundRect(area, Math.Min(Radius.Piece, area.Height * .12f));
        var fit = FitInto(area);
        var scenery = new Scenery(this, area, fit);
        c.Save();
        c.ClipRoundRect(frame, antialias: true);
        OnGround(DrawLand);
        scenery.DrawFlat(c);
        OnGround(DrawRoad);
        scenery.Draw(c);
        c.Restore();

        void OnGround(Action<SKCanvas> paint)
        {
            c.Save();
            c.Concat(fit);
            paint(c);
            c.Restore();
        }
    });

    void DrawRoad(SKCanvas c)
    {
        using var road = Outline();
        if (Theme.Light.LampsOn)
            foreach (int lit in (ReadOnlySpan<int>)[80, 62, 44])
                c.DrawPath(road, Brush.Line(Tone.Hex(0xFFC070).Fade(.1f), RoadWidth + lit));
        c.DrawPath(road, Brush.Line(Tone.Ink, RoadWidth + 22));
        c.DrawPath(road, Brush.Line(Tone.Hex(Theme.KerbB), RoadWidth + 12));
        Dashed(Theme.KerbA, RoadWidth + 12);
        c.DrawPath(road, Brush.Line(Tone.Hex(Theme.Road).Shade(.2f), RoadWidth));
        Dashed(Theme.RoadLine, 2.5f);

        var start = Road.At(0);
        for (int across = 0; across < 6; across++)
            for (int along = 0; along < 3; along++)
            {
                const float square = RoadWidth / 6;
                var corner = start.At((across - 2.5f) * square) + start.Forward * along * square;
                c.DrawLine(OnMap(corner), OnMap(corner + start.Forward * square),
                    Brush.Line((across + along) % 2 == 0 ? SKColors.White : Tone.Ink, square, SKStrokeCap.Butt));
            }

        void Dashed(uint colour, float width)
        {
            using var dashes = SKPathEffect.CreateDash([14, 14], 0);
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = Tone.Hex(colour), PathEffect = dashes };
            c.DrawPath(road, paint);
        }
    }

    static SKPoint OnMap(Vector3 place) => new(place.X, -place.Z);
}
