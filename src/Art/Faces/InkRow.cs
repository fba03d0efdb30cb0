namespace Kerbstorm;

/// <summary>A row on a slab of ink as long as its pieces: for words that may come to lie over other words.</summary>
public sealed class InkRow : Row
{
    public const float Side = 20;

    /// <summary>Of its pieces, with the gaps between them.</summary>
    public float Length
    {
        get
        {
            float length = -Gap;
            foreach (var piece in Children)
                length += ((Element)piece).Size.X + Gap;
            return length;
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        var slab = Rects.Around(Area.MidX, Area.MidY, Length + 2 * Side, Area.Height);
        Brush.Slab(canvas, slab, Radius.Small, Depth.Lean, Brush.Fill(Tone.Ink.Fade(.94f)));
    }
}
