namespace Kerbstorm;

/// <summary>The key of the keyboard that does the same as the button on which it sits.</summary>
public sealed class KeyCap : Element
{
    const float Side = 38, Lip = 5;

    readonly string key;

    public KeyCap(string key)
    {
        this.key = key;
        Height = Side;
    }

    protected override Vector2 Measure(Vector2 room) => new(MathF.Max(Side, TextPainter.Measure(key, Style.Strong) + 20), Side);

    protected override void Draw(SKCanvas canvas)
    {
        var face = Pieces.Raised(canvas, Area, Surface.Paper, 9, lip: Lip, drop: false);
        TextPainter.Draw(canvas, key, face.MidX, face.MidY + 1, Style.Strong, Tone.Ink, Align.Centre);
    }
}
