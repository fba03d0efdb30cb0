namespace Kerbstorm;

/// <summary>The switch to one of the garage's collections. The chosen one is raised and takes no presses.</summary>
public sealed class CollectionTab : Pressable
{
    const float SignSide = 44, Gap = 12;

    readonly string caption;
    readonly Picture sign;

    public CollectionTab(string caption, Picture sign)
    {
        this.caption = caption;
        this.sign = sign;
        Name = caption;
        Children = [Badge];
    }

    public Badge Badge { get; } = new() { Top = -10, Right = 4 };

    public bool IsChosen
    {
        get;
        set
        {
            field = value;
            Interactable = !value;
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        var surface = IsChosen ? Surface.Second : Surface.Row;
        var face = Pieces.Raised(canvas, Area, surface, Radius.Piece, lip: 5, pressed: IsHeld, lit: IsHovered, drop: false);
        var letters = Style.Label with { Size = 28 };
        float text = MathF.Min(TextPainter.Measure(caption, letters), face.Width - SignSide - Gap - 40);
        float left = face.MidX - (SignSide + Gap + text) / 2;
        sign.Draw(canvas, Rects.Box(Mirrored ? left + text + Gap : left, face.MidY - SignSide / 2, SignSide, SignSide));
        TextPainter.Draw(canvas, caption, Mirrored ? left : left + SignSide + Gap, face.MidY, letters,
            IsChosen ? Tone.Text : Tone.TextSoft, fit: text, drop: surface.Lip);
    }
}
