namespace Kerbstorm;

/// <summary>The flags of all countries in the interface's own cut: one frame, one light. Their cloth comes from one sheet.</summary>
public static class Flags
{
    const int Columns = 16, TileWidth = 108, TileHeight = 81;

    static readonly string[] codes = File.ReadAllLines(Content.File("Flags/codes.txt"));
    static readonly Lazy<SKImage> sheet = new(() => SKImage.FromEncodedData(Content.File("Flags/sheet.png")).ToRasterImage(ensurePixelData: true));
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    static readonly SKPath light = Brush.Polygon(new(0, 0), new(.8f, 0), new(0, .8f));

    public static IReadOnlyList<string> Codes => codes;

    /// <summary>Unpacking the sheet takes several frames. It returns at once.</summary>
    public static void LoadAhead() => Task.Run(() => sheet.Value);

    /// <summary>The country that stands for a language.</summary>
    public static string OfLanguage(string code) => code switch
    {
        "en" => "gb",
        "ar" => "sa",
        "zh" => "cn",
        "hi" => "in",
        "ja" => "jp",
        "ko" => "kr",
        "pt" => "br", // as its texts are
        _ => code,
    };

    /// <param name="code">Two letters of the country.</param>
    public static Picture Of(string code) => new Painting((canvas, area) => Draw(canvas, code, area.MidX, area.MidY, area.Width));

    public static void Draw(SKCanvas c, string code, float cx, float cy, float width)
    {
        var key = new SpriteKey(code, width);
        var area = Rects.Around(cx, cy, width * 1.2f, width * .9f);
        if (!Sprites.Copy(c, key, area))
            Make(c, key, area, code, cx, cy, width);
    }

    static void Make(SKCanvas canvas, in SpriteKey key, SKRect area, string code, float cx, float cy, float width) => Sprites.Make(canvas, key, area, c =>
    {
        float height = width * .68f;
        var r = Rects.Around(cx, cy, width, height);
        float round = width * .13f, frame = MathF.Max(2, width * .055f);
        c.DrawRoundRect(r.Inset(-frame).Down(frame * .5f), round + frame, round + frame, Brush.Fill(Tone.Ink));
        c.Save();
        c.ClipRoundRect(new SKRoundRect(r, round), antialias: true);
        c.Translate(r.Left, r.Top);
        c.Scale(width, height);
        Cloth(c, Array.IndexOf(codes, code), new(0, 0, 1, 1));
        c.DrawPath(light, Brush.Fill(SKColors.White.WithAlpha(42)));
        c.Restore();
    });

    static void Cloth(SKCanvas canvas, int index, SKRect area)
    {
        if (index < 0)
        {
            canvas.DrawRect(area, Brush.Fill(Tone.TextOff)); // of no country
            return;
        }
        using var tile = sheet.Value.Subset(SKRectI.Create(index % Columns * TileWidth, index / Columns * TileHeight, TileWidth, TileHeight));
        canvas.DrawImage(tile, area, smooth);
    }
}
