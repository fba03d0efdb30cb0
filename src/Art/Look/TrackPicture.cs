namespace Kerbstorm;

/// <summary>A track from above, in the colours of its ground. It fills a rectangle of any shape.</summary>
/// <param name="layout">1 or 2.</param>
public sealed class TrackPicture(TrackPlan plan, int layout) : Picture
{
    const float RoadWidth = 30, Margin = 62; // metres; the road is drawn wider than it is, or small pictures would lose it
    const int Patches = 46, Trees = 420;

    SKRect bounds;

    TrackTheme Theme => plan.Theme;
    RoadPath Road => field ??= RoadPath.Of(plan.Asset, layout);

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

    /// <summary>From the map's metres into the area; on its side, if it is larger that way.</summary>
    SKMatrix FitInto(SKRect area)
    {
        if (bounds.IsEmpty)
        {
            using var road = Outline();
            bounds = road.Bounds.Inset(-Margin);
        }
        float Fit(float width, float height) => Math.Min(area.Width / width, area.Height / height);
        float upright = Fit(bounds.Width, bounds.Height), turned = Fit(bounds.Height, bounds.Width), scale = Math.Max(upright, turned);
        return SKMatrix.CreateTranslation(-bounds.MidX, -bounds.MidY)
            .PostConcat(SKMatrix.CreateRotationDegrees(turned > upright ? 90 : 0))
            .PostConcat(SKMatrix.CreateScaleTranslation(scale, scale, area.MidX, area.MidY));
    }

    SKPath Outline() => Brush.Polygon([.. Enumerable.Range(0, Road.Count).Select(i => OnMap(Road.Point(i)))]);

    void Make(SKCanvas canvas, in SpriteKey key, SKRect area) => Sprites.Make(canvas, key, area, c =>
    {
        using var road = Outline();

        c.Save();
        using var frame = new SKRoundRect(area, Math.Min(Radius.Piece, area.Height * .12f));
        c.ClipRoundRect(frame, antialias: true);
        c.DrawRect(area, Brush.Fill(InLight(Theme.GrassLight)));
        c.Concat(FitInto(area));
        DrawLand(c, Road, c.LocalClipBounds);
        DrawRoad(c, Road, road);
        c.Restore();
    });

    void DrawLand(SKCanvas c, RoadPath path, SKRect seen)
    {
        var chance = new Random((int)plan.Length); // its own: a picture looks the same each time and leaves the game's dice alone
        SKPoint Anywhere() => new(seen.Left + seen.Width * chance.NextSingle(), seen.Top + seen.Height * chance.NextSingle());

        for (int i = 0; i < Patches; i++)
            c.DrawCircle(Anywhere(), chance.Next(30, 90), Brush.Fill(InLight(i % 5 == 0 ? Theme.Soil : Theme.GrassDark).Fade(.45f)));
        foreach (var (colour, inset) in new[] { (Theme.Soil, -7), (Theme.WaterShallow, 0), (Theme.WaterDeep, 14) })
            foreach (var water in plan.Waters)
                c.DrawRoundRect(Surface(water).Inset(inset), water.Radius - inset, water.Radius - inset, Brush.Fill(InLight(colour)));

        for (int i = Theme.Desert ? Trees / 5 : Trees; i > 0; i--)
        {
            var place = Anywhere();
            var size = chance.Next(6, 13);
            if (path.Near(place.X, -place.Y).Distance < RoadWidth + size)
                continue;
            if (plan.Waters.Any(water => Covers(water, place, size * 2)))
            {
                if (i % 3 == 0 && plan.Waters.Any(water => Covers(water, place, -size * 3)))
                    c.DrawLine(place.X - size, place.Y, place.X + size, place.Y, Brush.Line(SKColors.White.Fade(.35f), 4)); // a ripple
                continue;
            }
            var colour = InLight(Theme.Desert ? Theme.Rock : Theme.Leaves[i % Theme.Leaves.Length]);
            c.DrawCircle(place.X + 3, place.Y + 4, size, Brush.Fill(Tone.Ink.Fade(.25f)));
            c.DrawCircle(place, size, Brush.Fill(colour.Shade(.15f)));
            c.DrawCircle(place.X - size * .2f, place.Y - size * .2f, size * .65f, Brush.Fill(colour.Lit(.12f)));
        }
    }

    void DrawRoad(SKCanvas c, RoadPath path, SKPath road)
    {
        if (Theme.Light.LampsOn)
            c.DrawPath(road, Brush.Line(Tone.Action.Fade(.22f), RoadWidth + 52));
        c.DrawPath(road, Brush.Line(Tone.Ink, RoadWidth + 22));
        c.DrawPath(road, Brush.Line(Tone.Hex(Theme.KerbB), RoadWidth + 12));
        Dashed(Theme.KerbA, RoadWidth + 12);
        c.DrawPath(road, Brush.Line(Theme.Light.LampsOn ? Tone.Hex(Theme.Road).Lit(.45f) : Tone.Hex(Theme.Road).Shade(.2f), RoadWidth));
        Dashed(Theme.RoadLine, 2.5f);

        var start = path.At(0);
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

    /// <summary>Where the lamps are on, the land lies in the blue of the night.</summary>
    SKColor InLight(uint colour) => Colours.Mix(Tone.Hex(colour), Tone.Hex(0x0A5A78), Theme.Light.LampsOn ? .5f : 0);

    /// <param name="shore">Metres around the water that count, too.</param>
    static bool Covers(Water water, SKPoint place, float shore)
    {
        var middle = Surface(water).Inset(water.Radius);
        return SKPoint.Distance(place, new(Math.Clamp(place.X, middle.Left, Math.Max(middle.Left, middle.Right)), middle.Top)) < water.Radius + shore;
    }

    static SKPoint OnMap(Vector3 place) => new(place.X, -place.Z);
    static SKRect Surface(Water water) =>
        new(water.East - water.Radius, -water.North - water.Radius, water.East + water.Length + water.Radius, -water.North + water.Radius);
}
