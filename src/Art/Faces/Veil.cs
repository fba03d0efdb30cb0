namespace Kerbstorm;

/// <summary>What lies behind it steps back and cannot be touched.</summary>
public sealed class Veil : Backdrop
{
    public Veil() => Solid = true;

    public float Darkness { get; set; } = .78f;

    protected override void Draw(SKCanvas canvas) => canvas.DrawRect(Area, Brush.Fill(Tone.Ink.Fade(Darkness)));
}
