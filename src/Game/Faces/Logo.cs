namespace Kerbstorm;

/// <summary>The name of the game on its kerb.</summary>
public sealed class Logo : Image
{
    public Logo() : base(new Sticker("logo", Paint)) => Size = new(620, 140);

    static void Paint(SKCanvas canvas, SKRect area)
    {
        var letters = Style.Hero with { Size = 96 };
        float kerb = TextPainter.Measure("KERB", letters), storm = TextPainter.Measure("STORM", letters), left = area.MidX - (kerb + storm) / 2;
        canvas.RotateDegrees(-3, area.MidX, area.MidY);
        Brush.Slab(canvas, Rects.Box(left - 8, area.MidY + 36, kerb + storm + 4, 26), 4, .5f, Brush.Fill(Tone.Ink));
        Pieces.Kerb(canvas, left - 2, area.MidY + 41, kerb + storm - 8, 15);
        TextPainter.Draw(canvas, "KERBSTORM", left, area.MidY - 14, letters, Tone.Action, drop: Tone.Ink, outline: 8);
        TextPainter.Draw(canvas, "KERB", left, area.MidY - 14, letters, Tone.Text);
    }
}
