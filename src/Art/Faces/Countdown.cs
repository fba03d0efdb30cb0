namespace Kerbstorm;

/// <summary>A time that runs, with its clock.</summary>
public sealed class Countdown : Element
{
    const float BesideText = 44; // the clock, and room at both ends
    const float LeastFit = .92f; // on a narrow tile

    long? shownSeconds;

    public Countdown(string text = "")
    {
        Text = text;
        Height = 34;
    }

    public string Text { get; set => Change(ref field, value); }
    public SKColor Colour { get; set; } = Tone.Text;

    /// <summary>With a moment of the <see cref="Clock"/> to wait for, it writes its text itself.</summary>
    public DateTime? Until
    {
        get;
        set
        {
            field = value;
            shownSeconds = null;
            WriteTime();
        }
    }

    /// <summary>One of <see cref="TimeLeft"/>. Set it before the moment.</summary>
    public Func<TimeSpan, string> Format { get; set; } = TimeLeft.Exact;

    /// <summary>Called once, in the first frame in which it is shown after its moment.</summary>
    public Action? Ended { get; set; }

    protected override void OnFrame()
    {
        WriteTime();
        if (!(Until <= Clock.Now))
            return;
        Until = null;
        Ended?.Invoke();
    }

    void WriteTime()
    {
        if (Until - Clock.Now is not { } left || (long)left.TotalSeconds == shownSeconds)
            return;
        shownSeconds = (long)left.TotalSeconds;
        Text = Format(left);
    }

    protected override Vector2 Measure(Vector2 room)
    {
        float text = TextPainter.Measure(Text, Style.SmallStrong);
        return new(Math.Clamp(room.X, text * LeastFit + BesideText, text + BesideText), 34);
    }

    protected override void Draw(SKCanvas canvas)
    {
        Brush.Slab(canvas, Area, 10, Depth.Lean, Brush.Fill(Tone.Ink.Fade(.82f)));
        Icons.Clock.Draw(canvas, Mirrored ? Area.Right - 18 : 18, Area.MidY, 22, outline: false);
        TextPainter.Draw(canvas, Text, Area.MidX + (Mirrored ? -12 : 12), Area.MidY + 1, Style.SmallStrong, Colour, Align.Centre, fit: Area.Width - BesideText);
    }
}
