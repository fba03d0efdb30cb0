namespace Kerbstorm;

/// <summary>What lies behind it steps back and cannot be touched.</summary>
public sealed class Veil : Backdrop
{
    public Veil() => Solid = true;

    public float Darkness { get; set; } = .78f;
    public SKColor Colour { get; init; } = Tone.Ink;

    /// <summary>So far below the middle of the window it begins to let the light through.</summary>
    public float? ClearFrom { get; set; }

    protected override void Draw(SKCanvas canvas)
    {
        if (ClearFrom is { } edge)
            DrawClearing(canvas, Area.MidY + edge);
        else
            canvas.DrawRect(Area, Brush.Fill(Colour.Fade(Darkness)));
    }

    void DrawClearing(SKCanvas canvas, float edge)
    {
        const float Dawn = 120, Rest = .12f;
        var paint = Brush.Fade(Colour, Colour.Fade(Rest), Dawn);
        paint.Color = SKColors.White.Fade(Darkness); // one gradient for every darkness
        canvas.Save();
        canvas.Translate(0, edge);
        canvas.DrawRect(Area.Down(-edge), paint);
        canvas.Restore();
    }
}
