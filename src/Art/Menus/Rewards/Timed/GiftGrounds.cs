namespace Kerbstorm;

/// <summary>The bands of the calendar's days and the boards of the ladder's prizes, open and still locked.</summary>
public static class GiftGrounds
{
    public static readonly Surface Dim = Surface.Of(Tone.Hex(0x39468F));

    public static readonly Picture OpenDay = Band(Surface.Positive);
    public static readonly Picture LockedDay = Band(Surface.Of(Tone.Hex(0xF0503C)));
    public static readonly Picture OpenWeekEnd = Band(Surface.Of(Tone.Hex(0x0FA07E)));
    public static readonly Picture LockedWeekEnd = Band(Surface.Vip);
    public static readonly Picture TakenDay = Band(Dim);

    public static readonly Picture OpenRung = Board(Surface.Of(Tone.Hex(0x8A3DE8)), drop: false);
    public static readonly Picture LockedRung = Board(Surface.Of(Tone.Hex(0x4A34A8)), drop: true);
    public static readonly Picture TakenRung = Board(Surface.Row, drop: true);

    static Painting Board(Surface surface, bool drop) => new((canvas, area) => Pieces.Raised(canvas, area, surface, 22, drop: drop));

    static Painting Band(Surface surface) => new((canvas, area) =>
    {
        Pieces.Raised(canvas, area, surface, 14, lip: 5, drop: false);
        foreach (float x in (ReadOnlySpan<float>)[area.Left + 20, area.Right - 20])
        {
            canvas.DrawCircle(x, area.Top + 15, 7, Brush.Fill(surface.Lip.Shade(.4f)));
            canvas.DrawLine(x, area.Top - 4, x, area.Top + 13, Brush.Line(Tone.Ink, 11));
            canvas.DrawLine(x, area.Top - 4, x, area.Top + 13, Brush.Line(Icons.Steel, 6));
        }
    });
}
