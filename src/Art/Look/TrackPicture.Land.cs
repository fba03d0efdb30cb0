namespace Kerbstorm;

partial class TrackPicture
{
    /// <summary>What covers the whole land is no lake: there the road runs over salt.</summary>
    IEnumerable<Water> Lakes => Theme.Mirror ? [] : plan.Waters;

    void DrawLand(SKCanvas c)
    {
        c.DrawPaint(Brush.Fill(Tone.Hex(Look.Ground)));
        if (Look.Steps > 0)
            DrawSteps(c);
        DrawFacets(c, c.LocalClipBounds);
        foreach (var (colour, inset) in new[] { (Look.Shore, -9), (Look.Shallow, 0), (Look.Water, 14) })
            foreach (var water in Lakes)
                c.DrawRoundRect(Surface(water).Inset(inset), water.Radius - inset, water.Radius - inset, Brush.Fill(Tone.Hex(colour)));
    }

    /// <summary>The land falls away from the road.</summary>
    void DrawSteps(SKCanvas c)
    {
        const float ledge = RoadWidth + 50, tread = 62, riser = 7;
        SKColor top = Tone.Hex(Look.Ground), foot = Tone.Hex(Look.Deep);
        using var road = Outline(every: 12);
        c.DrawPaint(Brush.Fill(foot));
        for (int step = Look.Steps; step >= 0; step--)
        {
            var colour = Colours.Mix(top, foot, (float)step / (Look.Steps + 1));
            if (step > 0)
                c.DrawPath(road, Brush.Line(colour.Shade(.3f), ledge + step * tread + riser));
            c.DrawPath(road, Brush.Line(colour, ledge + step * tread));
        }
    }

    /// <summary>Large, hardly visible triangles, as on the ground of the menus.</summary>
    static void DrawFacets(SKCanvas c, SKRect seen)
    {
        const float size = 160;
        for (int x = (int)MathF.Floor(seen.Left / size) - 1; x * size < seen.Right; x++)
            for (int y = (int)MathF.Floor(seen.Top / size) - 1; y * size < seen.Bottom; y++)
            {
                float light = Noise.Hash(x, y, 2) - .5f;
                SKPoint a = Corner(x, y), b = Corner(x + 1, y), d = Corner(x, y + 1);
                Brush.Facet(c, light > 0 ? SKColors.White.Fade(light * .3f) : Tone.Ink.Fade(light * -.2f), a.X, a.Y, b.X, b.Y, d.X, d.Y);
            }

        static SKPoint Corner(int x, int y) => new((x + Noise.Hash(x, y) * .6f) * size, (y + Noise.Hash(x, y, 1) * .6f) * size);
    }

    bool IsWater(SKPoint place, float shore) => Lakes.Any(water => Covers(water, place, shore));

    /// <param name="shore">Metres around the water that count, too.</param>
    static bool Covers(Water water, SKPoint place, float shore)
    {
        var middle = Surface(water).Inset(water.Radius);
        return SKPoint.Distance(place, new(Math.Clamp(place.X, middle.Left, Math.Max(middle.Left, middle.Right)), middle.Top)) < water.Radius + shore;
    }

    static SKRect Surface(Water water) =>
        new(water.East - water.Radius, -water.North - water.Radius, water.East + water.Length + water.Radius, -water.North + water.Radius);
}
