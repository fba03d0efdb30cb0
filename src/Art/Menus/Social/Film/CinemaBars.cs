namespace Kerbstorm;

/// <summary>Dark bars above and below the picture: there is nothing to do but watch.</summary>
public sealed class CinemaBars : Backdrop
{
    const float Depth = 112;

    protected override void Draw(SKCanvas canvas)
    {
        float height = (Area.Height - Canvas.Size.Y) / 2 + Depth;
        canvas.DrawRect(0, 0, Area.Width, height, Brush.Fill(Tone.Ink));
        canvas.DrawRect(0, Area.Height - height, Area.Width, height, Brush.Fill(Tone.Ink));
    }
}
