namespace Kerbstorm;

/// <summary>Anything that is collected: its rarity as a frame, and one to four pips for those who do not see the colour.</summary>
public sealed class Card : Pressable
{
    const float Foot = 58;

    public Card(string title, Rarity rarity, Picture? picture = null)
    {
        Title = title;
        Rarity = rarity;
        Picture = picture;
        Size = new(216, 256);
        Children = [Badge];
    }

    public string Title { get; set; }
    public Rarity Rarity { get; set; }
    public Picture? Picture { get; set; }
    /// <summary>In the upper corner, such as its level.</summary>
    public string Corner { get; set; } = "";
    /// <summary>Cards towards the next step.</summary>
    public int Have { get; set; }
    public int Needed { get; set; }
    /// <summary>Why it cannot be had yet. Only its shape is shown then.</summary>
    public string Locked { get; set; } = "";
    public Badge Badge { get; } = new() { Top = -14 };

    protected override void Draw(SKCanvas canvas)
    {
        bool locked = Locked != "", ready = !locked && Needed > 0 && Have >= Needed;
        if (IsHeld)
            canvas.Translate(0, 4);
        var inner = Pieces.Frame(canvas, Area, Rarity, Foot, quiet: locked);
        var place = new SKRect(inner.Left + 8, inner.Top + 30, inner.Right - 8, inner.Bottom - 24);
        if (locked)
            Shape(canvas, place);
        else
            Picture?.Draw(canvas, place);
        Pieces.Pips(canvas, Mirrored ? inner.Right - 12 - Pieces.PipsWidth(Rarity) : inner.Left + 12, inner.Top + 19, Rarity);
        if (locked)
            Showpieces.ShutLock.Draw(canvas, Rects.Around(inner.MidX, inner.MidY + 4, 52, 52));
        else
            TextPainter.Draw(canvas, Corner, Mirrored ? inner.Left + 12 : inner.Right - 12, inner.Top + 19, Style.Tag, Tone.Text,
            Mirrored ? Align.Left : Align.Right, drop: Tone.Ink);
        TextPainter.Draw(canvas, Title, Area.MidX, inner.Bottom - 12, Style.Tag, Tone.Text, Align.Centre, fit: inner.Width - 16, drop: Tone.Ink, outline: 2.5f);

        var bar = Rects.Box(18, inner.Bottom + 11, Area.Width - 36, 32);
        if (locked)
            TextPainter.Draw(canvas, Locked, Area.MidX, bar.MidY, Style.SmallStrong, Tone.Text, Align.Centre, fit: Area.Width - 24);
        else if (Needed > 0)
            Pieces.Progress(canvas, bar, (float)Have / Needed, ready ? Tone.Positive : Tone.Hex(0x5C8DFF), $"{Have}/{Needed}", Mirrored);
    }

    void Shape(SKCanvas canvas, SKRect place)
    {
        canvas.SaveLayer(shape);
        Picture?.Draw(canvas, place);
        canvas.Restore();
    }

    static readonly SKPaint shape = new() { ColorFilter = SKColorFilter.CreateBlendMode(Tone.Ink.Fade(.8f), SKBlendMode.SrcIn) };
}
