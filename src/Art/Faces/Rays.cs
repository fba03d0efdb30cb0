namespace Kerbstorm;

/// <summary>Behind prizes: light in the colour of what is won, turning slowly.</summary>
public sealed class Rays : Backdrop
{
    const float DegreesPerSecond = 4;

    public SKColor Colour { get; set; } = Tone.Second;
    public SKColor Deep { get; set; } = Tone.RareDeep;
    /// <summary>Where the light comes from, as a share of the window.</summary>
    public Vector2 Source { get; set; } = new(.5f, .4f);

    protected override void Draw(SKCanvas canvas) =>
        Scenery.Rays(canvas, Area, new(Area.Width * Source.X, Area.Height * Source.Y), Colour, Deep, (float)(Time.RealNow * DegreesPerSecond % 360));
}
