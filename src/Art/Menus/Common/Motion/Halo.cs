namespace Kerbstorm;

/// <summary>Light on a patch of darkness, so that what stands in it reads against any screen.</summary>
public sealed class Halo(SKColor colour) : Element
{
    protected override void OnShown() => this.PopUp();

    protected override void Draw(SKCanvas canvas)
    {
        Brush.Glow(canvas, Area.MidX, Area.MidY, Area.Width * 1.3f, Area.Height * 1.6f, Tone.Ink);
        Brush.Glow(canvas, Area.MidX, Area.Height * .4f, Area.Height, Area.Height, colour.Fade(.6f));
    }
}
