namespace Kerbstorm;

/// <summary>What lies behind it steps back and cannot be touched.</summary>
public sealed class Veil : Backdrop
{
    public Veil() => Solid = true;

    public float Darkness { get; set; } = .78f;
    public SKColor Colour { get; init; } = Tone.Ink;

    protected override void Draw(SKCanvas canvas) => canvas.DrawRect(Area, Brush.Fill(Colour.Fade(Darkness)));
}
