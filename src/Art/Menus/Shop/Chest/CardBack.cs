namespace Kerbstorm;

/// <summary>The chequered back of a reward card; that of a car gives its rarity away.</summary>
public sealed class CardBack : Image
{
    public CardBack() => Rarity = null;

    public Rarity? Rarity
    {
        set
        {
            var tones = value is { } rarity ? TonePair.Of(rarity) : new(Tone.Second, Tone.RareDeep);
            Picture = new Sticker($"card back {value}", (canvas, area) => Paint(canvas, area, tones));
        }
    }

    static void Paint(SKCanvas c, SKRect area, TonePair tones)
    {
        float cell = area.Width / 8;
        var inner = Pieces.Raised(c, area, Surface.Of(tones.Light), 22, drop: false).Inset(10);
        using var round = new SKRoundRect(inner, 14);
        c.Save();
        c.ClipRoundRect(round, antialias: true);
        c.DrawRect(inner, Brush.Fill(tones.Deep));
        Brush.Glow(c, inner.MidX, inner.MidY, inner.Width * .7f, inner.Height * .6f, tones.Light);
        c.RotateDegrees(-12, area.MidX, area.MidY);
        for (int x = -2; x < area.Width / cell + 2; x++)
            for (int y = -2 + (x & 1); y < area.Height / cell + 2; y += 2)
                c.DrawRect(x * cell, y * cell, cell, cell, Brush.Fill(Tone.Ink.Fade(.3f)));
        c.Restore();
        Icons.Bolt.Draw(c, inner.MidX, inner.MidY, area.Width / 2);
    }
}
