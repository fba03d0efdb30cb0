namespace Kerbstorm;

/// <summary>Header of a popup or a section: a leaning slab with a kerb on both sides.</summary>
public sealed class TitleSlab : Element
{
    const float Least = 300, Most = 520;

    public TitleSlab(string title)
    {
        Title = title;
        Height = 76;
    }

    public string Title { get; set => Change(ref field, value); }
    public Surface Surface { get; set; } = Surface.Second;

    /// <summary>Room that it leaves on both sides, for a cross.</summary>
    public float KeepsFree { get; set => Change(ref field, value); }

    static TextStyle Letters => Style.Title with { Size = 42 };

    protected override Vector2 Measure(Vector2 room) => new(Math.Clamp(TextPainter.Measure(Title, Letters) + 70, Least, Math.Clamp(room.X - 2 * KeepsFree, Least, Most)), room.Y);

    protected override void Draw(SKCanvas canvas)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var tail = Rects.Around(Area.MidX + side * (Area.Width / 2 + 14), Area.MidY + 9, 70, 50);
            Brush.Slab(canvas, tail.Down(6), .01f, .5f, Brush.Fill(Tone.Ink.Fade(.7f)));
            Pieces.Kerb(canvas, tail.Left, tail.Top, tail.Width, tail.Height);
        }
        var face = Pieces.Raised(canvas, Area, Surface, 16, Depth.Lean);
        TextPainter.Draw(canvas, Title, Area.MidX, face.MidY + 1, Letters, Surface.Text, Align.Centre, fit: Area.Width - 60, drop: Surface.Lip);
    }
}
