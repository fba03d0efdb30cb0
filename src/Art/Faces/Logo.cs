namespace Kerbstorm;

/// <summary>The name of the game, in two lines with its bolt. It is the same in every language.</summary>
public sealed class Logo : Image
{
    const float Slope = -6, Outline = 13, FullWidth = 680, FullHeight = 380;

    public Logo(float width = FullWidth) : base(new Sticker("logo", Paint)) => Size = new(width, width * FullHeight / FullWidth);

    static void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Translate(area.MidX, area.MidY);
        canvas.Scale(area.Width / FullWidth);
        canvas.RotateDegrees(Slope);
        Brush.Slab(canvas, Rects.Around(-8, 128, 560, 50), 6, .5f, Brush.Fill(Tone.Ink));
        Pieces.Kerb(canvas, -274, 116, 532, 26);
        Word(canvas, "KERB", -62, -92, 150, Tone.Text, Tone.TextOff);
        Icons.Bolt.Draw(canvas, 208, -92, 150);
        Word(canvas, "STORM", 0, 36, 172, Tone.Action, Surface.Action.Lip);
    }

    static void Word(SKCanvas canvas, string word, float x, float y, float size, SKColor face, SKColor side)
    {
        var style = Style.Hero with { Size = size };
        TextPainter.Draw(canvas, word, x, y, style, face, Align.Centre, drop: Tone.Ink, outline: Outline);
        TextPainter.Draw(canvas, word, x, y - 3, style, face, Align.Centre, drop: side);
    }
}
