namespace Kerbstorm;

/// <summary>Rays on a patch of darkness, so that what stands in it reads against any screen.</summary>
public sealed class Halo(SKColor colour) : Element
{
    protected override void OnShown() => this.PopUp();

    protected override void Draw(SKCanvas canvas)
    {
        Brush.Glow(canvas, Area.MidX, Area.MidY, Area.Width / 2, Area.Height / 2, Tone.Ink);
        Sunburst.Draw(canvas, Area.MidX, Area.Height * .45f, Area.Height * .4f, colour);
    }
}
