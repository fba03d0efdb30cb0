namespace Kerbstorm;

/// <summary>Header of a popup or a section: a leaning slab with a kerb on both sides.</summary>
public sealed class TitleSlab : Element
{
    const float Least = 300, Most = 520;
    const float KerbWidth = 70, KerbShown = 49, LeastKerbShown = 20, BesideKerb = 6;

    float freeWidth;

    public TitleSlab(string title)
    {
        Title = title;
        Height = 76;
    }

    public string Title { get; set => Change(ref field, value); }
    public Surface Surface { get; set; } = Surface.Second;

    /// <summary>Room that it leaves on both sides, for a cross.</summary>
    public float KeepsFree { get; set => Change(ref field, value); }

    /// <summary>Off where it stands on a kerb already.</summary>
    public bool HasKerbs { get; init; } = true;

    static TextStyle Letters => Style.Title with { Size = 42 };

    /// <summary>The kerbs draw in under a wide slab before they would meet the cross.</summary>
    float KerbReach => KeepsFree > 0 ? Math.Min(KerbShown, (freeWidth - Area.Width) / 2 - BesideKerb) : KerbShown;

    protected override Vector2 Measure(Vector2 room)
    {
        freeWidth = room.X - 2 * KeepsFree;
        float widest = Math.Clamp(freeWidth, Least, Most);
        return room with { X = Math.Clamp(TextPainter.Measure(Title, Letters) + 70, Least, widest) };
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (HasKerbs && KerbReach >= LeastKerbShown)
            DrawKerbs(canvas, Area.Width / 2 + KerbReach - KerbWidth / 2);
        var face = Pieces.Raised(canvas, Area, Surface, 16, Depth.Lean);
        TextPainter.Draw(canvas, Title, Area.MidX, face.MidY + 1, Letters, Surface.Text, Align.Centre, fit: Area.Width - 60, drop: Surface.Lip);
    }

    void DrawKerbs(SKCanvas canvas, float fromMiddle)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var tail = Rects.Around(Area.MidX + side * fromMiddle, Area.MidY + 9, KerbWidth, 50);
            Brush.Slab(canvas, tail.Down(6), .01f, .5f, Brush.Fill(Tone.Ink.Fade(.7f)));
            Pieces.Kerb(canvas, tail.Left, tail.Top, tail.Width, tail.Height);
        }
    }
}
