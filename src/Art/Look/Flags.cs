namespace Kerbstorm;

/// <summary>Small flags in the interface's own cut: one frame, one light. Drawn on a 30 × 20 grid.</summary>
public static class Flags
{
    /// <summary>The countries that have a flag here.</summary>
    public static IReadOnlyList<string> Codes { get; } =
        ["br", "ch", "cn", "de", "es", "fr", "gb", "gr", "id", "il", "in", "it", "jp", "kr", "nl", "no", "pt", "rs", "ru", "sa", "tr", "us", "yt"];

    /// <summary>The country that stands for a language.</summary>
    public static string OfLanguage(string code) => code switch { "en" => "gb", "ar" => "sa", "zh" => "cn", "hi" => "in", "ja" => "jp", "ko" => "kr", _ => code };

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
        c.Scale(width / 30, height / 20);
        Pattern(c, code);
        c.DrawPath(light, Brush.Fill(SKColors.White.WithAlpha(42)));
        c.Restore();
    });

    static readonly SKPath light = Brush.Polygon(new(0, 0), new(24, 0), new(0, 16));
    static readonly SKPath star = Star();
    static SKPath Star() => Brush.Polygon([.. Enumerable.Range(0, 10).Select(i => new SKPoint(
        MathF.Sin(i * MathF.PI / 5) * (i % 2 == 0 ? 1 : .4f), -MathF.Cos(i * MathF.PI / 5) * (i % 2 == 0 ? 1 : .4f)))]);

    static void Pattern(SKCanvas c, string code)
    {
        switch (code)
        {
            case "de":
                Rows(c, 0x1B1B22, 0xE5243B, 0xFFCE1F);
                break;
            case "ru":
                Rows(c, 0xFFFFFF, 0x2B50C8, 0xE03140);
                break;
            case "id":
                Rows(c, 0xE5243B, 0xFFFFFF);
                break;
            case "fr":
                Columns(c, 0x2444B0, 0xFFFFFF, 0xE5303F);
                break;
            case "it":
                Columns(c, 0x14934A, 0xFFFFFF, 0xD8323E);
                break;
            case "nl":
                Rows(c, 0xC8283C, 0xFFFFFF, 0x24489A);
                break;
            case "ch":
                Rows(c, 0xE01E28);
                c.DrawRect(13, 4, 4, 12, Fill(0xFFFFFF));
                c.DrawRect(9, 8, 12, 4, Fill(0xFFFFFF));
                break;
            case "no":
                Rows(c, 0xD8283C);
                c.DrawRect(8, 0, 5.4f, 20, Fill(0xFFFFFF));
                c.DrawRect(0, 7.3f, 30, 5.4f, Fill(0xFFFFFF));
                c.DrawRect(9.3f, 0, 2.8f, 20, Fill(0x1C2F7F));
                c.DrawRect(0, 8.6f, 30, 2.8f, Fill(0x1C2F7F));
                break;
            case "gr":
                Rows(c, 0x1F66C8, 0xFFFFFF, 0x1F66C8, 0xFFFFFF, 0x1F66C8, 0xFFFFFF, 0x1F66C8, 0xFFFFFF, 0x1F66C8);
                c.DrawRect(0, 0, 11.1f, 11.1f, Fill(0x1F66C8));
                c.DrawRect(4.45f, 0, 2.2f, 11.2f, Fill(0xFFFFFF));
                c.DrawRect(0, 4.45f, 11.1f, 2.2f, Fill(0xFFFFFF));
                break;
            case "il":
                Rows(c, 0xFFFFFF);
                c.DrawRect(0, 2, 30, 2.6f, Fill(0x1F4FC0));
                c.DrawRect(0, 15.4f, 30, 2.6f, Fill(0x1F4FC0));
                c.DrawPath(hexagram, Brush.Line(Tone.Hex(0x1F4FC0), .9f));
                break;
            case "pt":
                Columns(c, 0x12783C, 0x12783C, 0xE0232E, 0xE0232E, 0xE0232E);
                c.DrawCircle(12, 10, 4.4f, Fill(0xFFD92E));
                Shield(c, 12, 10, 0xFFFFFF);
                break;
            case "rs":
                Rows(c, 0xD0343C, 0x1C4488, 0xFFFFFF);
                Shield(c, 10, 10, 0xFFFFFF);
                c.DrawRect(8, 4.6f, 4, 2, Fill(0xFFC726));
                break;
            case "yt":
                Rows(c, 0xFFFFFF);
                Shield(c, 15, 10, 0x2B50C8);
                Sign(c, star, 7, 10, 3, 0x9AA3B8);
                Sign(c, star, 23, 10, 3, 0x9AA3B8);
                break;
            case "es":
                Rows(c, 0xD22B35, 0xFFC726, 0xFFC726, 0xD22B35);
                c.DrawCircle(10, 10, 2.6f, Fill(0xB5442A));
                break;
            case "in":
                Rows(c, 0xFF9A32, 0xFFFFFF, 0x1A8C3C);
                c.DrawCircle(15, 10, 2.4f, Brush.Line(Tone.Hex(0x1C2F8F), .9f));
                c.DrawCircle(15, 10, .8f, Fill(0x1C2F8F));
                break;
            case "jp":
                Rows(c, 0xFFFFFF);
                c.DrawCircle(15, 10, 5.6f, Fill(0xD81E3A));
                break;
            case "cn":
                Rows(c, 0xDE2A22);
                Sign(c, star, 6, 6.5f, 3.8f, 0xFFDE2E);
                Sign(c, star, 12, 3, 1.3f, 0xFFDE2E);
                Sign(c, star, 14, 6, 1.3f, 0xFFDE2E);
                Sign(c, star, 14, 9.5f, 1.3f, 0xFFDE2E);
                Sign(c, star, 12, 12, 1.3f, 0xFFDE2E);
                break;
            case "tr":
                Rows(c, 0xE01E28);
                c.DrawCircle(11, 10, 5.2f, Fill(0xFFFFFF));
                c.DrawCircle(12.5f, 10, 4.1f, Fill(0xE01E28));
                Sign(c, star, 18, 10, 2.5f, 0xFFFFFF);
                break;
            case "br":
                Rows(c, 0x159A48);
                c.DrawPath(diamond, Fill(0xFFD92E));
                c.DrawCircle(15, 10, 4.3f, Fill(0x22409E));
                c.DrawLine(11.2f, 9, 18.8f, 11, Brush.Line(SKColors.White, 1));
                break;
            case "kr":
                Rows(c, 0xFFFFFF);
                c.DrawArc(Rects.Around(15, 10, 9.6f, 9.6f), 200, 180, true, Fill(0xD8303E));
                c.DrawArc(Rects.Around(15, 10, 9.6f, 9.6f), 20, 180, true, Fill(0x2350A8));
                foreach (var (x, y, turn) in new[] { (5f, 4.5f, -56f), (25f, 15.5f, -56f), (25f, 4.5f, 56f), (5f, 15.5f, 56f) })
                {
                    c.Save();
                    c.Translate(x, y);
                    c.RotateDegrees(turn);
                    for (int i = -1; i <= 1; i++)
                        c.DrawRect(-2.2f, i * 1.4f - .45f, 4.4f, .9f, Fill(0x1B1B22));
                    c.Restore();
                }
                break;
            case "sa":
                Rows(c, 0x14824A);
                c.DrawRoundRect(6, 6, 18, 3.4f, 1.2f, 1.2f, Fill(0xFFFFFF));
                c.DrawLine(7.5f, 13.5f, 22, 13.5f, Brush.Line(SKColors.White, 1.2f));
                break;
            case "us":
                Rows(c, 0xD8323E, 0xFFFFFF, 0xD8323E, 0xFFFFFF, 0xD8323E, 0xFFFFFF, 0xD8323E);
                c.DrawRect(0, 0, 13, 11.4f, Fill(0x2B429C));
                for (int i = 0; i < 9; i++)
                    c.DrawCircle(2.4f + i % 3 * 4, 2.2f + i / 3 * 3.5f, .9f, Fill(0xFFFFFF));
                break;
            default: // gb
                Rows(c, 0x24408E);
                c.DrawLine(0, 0, 30, 20, Brush.Line(SKColors.White, 4.4f));
                c.DrawLine(30, 0, 0, 20, Brush.Line(SKColors.White, 4.4f));
                c.DrawLine(0, 0, 30, 20, Brush.Line(Tone.Hex(0xD8323E), 1.6f));
                c.DrawLine(30, 0, 0, 20, Brush.Line(Tone.Hex(0xD8323E), 1.6f));
                c.DrawRect(11.5f, 0, 7, 20, Fill(0xFFFFFF));
                c.DrawRect(0, 6.5f, 30, 7, Fill(0xFFFFFF));
                c.DrawRect(13, 0, 4, 20, Fill(0xD8323E));
                c.DrawRect(0, 8, 30, 4, Fill(0xD8323E));
                break;
        }
    }

    static readonly SKPath diamond = Brush.Polygon(new(15, 2), new(27, 10), new(15, 18), new(3, 10));
    static readonly SKPath hexagram = SKPath.ParseSvgPathData("M15 5.8L18.6 12.1H11.4ZM15 14.2L11.4 7.9H18.6Z")!;

    static void Shield(SKCanvas c, float x, float y, uint field)
    {
        c.DrawRoundRect(Rects.Around(x, y, 5.2f, 6.4f), 1.8f, 1.8f, Fill(0xD8232E));
        c.DrawRoundRect(Rects.Around(x, y - .3f, 3, 3.8f), 1, 1, Fill(field));
    }

    static SKPaint Fill(uint rgb) => Brush.Fill(Tone.Hex(rgb));

    static void Rows(SKCanvas c, params ReadOnlySpan<uint> colours)
    {
        float h = 20f / colours.Length;
        for (int i = 0; i < colours.Length; i++)
            c.DrawRect(0, i * h, 30, h + .2f, Fill(colours[i]));
    }

    static void Columns(SKCanvas c, params ReadOnlySpan<uint> colours)
    {
        float w = 30f / colours.Length;
        for (int i = 0; i < colours.Length; i++)
            c.DrawRect(i * w, 0, w + .2f, 20, Fill(colours[i]));
    }

    static void Sign(SKCanvas c, SKPath path, float x, float y, float r, uint rgb)
    {
        c.Save();
        c.Translate(x, y);
        c.Scale(r);
        c.DrawPath(path, Fill(rgb));
        c.Restore();
    }
}
