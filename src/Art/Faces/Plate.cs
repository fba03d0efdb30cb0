namespace Kerbstorm;

/// <summary>What things stand on: raised with a surface, otherwise a flat shade on the panel beneath.</summary>
public class Plate(Surface? surface = null) : Element
{
    public Surface? Surface { get; set; } = surface;
    public float Radius { get; set; } = Kerbstorm.Radius.Piece;

    protected override void Draw(SKCanvas canvas)
    {
        if (Surface is { } raised)
            Pieces.Raised(canvas, Area, raised, Radius, lip: 5, drop: false);
        else
            Brush.Slab(canvas, Area, Radius, 0, Brush.Fill(Tone.Ink.Fade(.2f)));
    }
}
