using static Engine.Brush;

namespace Kerbstorm;

/// <summary>A few words in glowing tubes on a dark board. New words flicker on.</summary>
public sealed class NeonSign : Element
{
    const float FlickerSeconds = .3f;

    double litAt = double.MinValue;

    public NeonSign() => Size = new(520, 76);

    public string Text { get; private set; } = "";
    public SKColor Colour { get; private set; }

    public void Light(string text, SKColor colour)
    {
        Text = text;
        Colour = colour;
        litAt = Time.RealNow;
    }

    protected override void Draw(SKCanvas canvas)
    {
        double since = Time.RealNow - litAt;
        bool isDim = since < FlickerSeconds && (int)(since * 14) % 2 == 0;
        var tube = isDim ? Colour.Shade(.45f) : Colour;
        if (!isDim)
            Glow(canvas, Area.MidX, Area.MidY, Area.Width * .68f, Area.Height * 1.1f, Colour.Fade(.5f));
        Slab(canvas, Area.Inset(-3).Down(2), 22, Depth.Lean, Fill(Tone.Ink));
        Slab(canvas, Area.Inset(3), 18, Depth.Lean, Fill(tube.Fade(.3f)));
        Slab(canvas, Area.Inset(6), 15, Depth.Lean, Fill(tube.Lit(.35f)));
        Slab(canvas, Area.Inset(10), 12, Depth.Lean, Fill(Colours.Mix(Tone.Ink, tube, .3f)));
        Slab(canvas, Area.Inset(13), 10, Depth.Lean, Fill(Colours.Mix(Tone.Ink, tube, .12f)));
        Glow(canvas, Area.MidX, Area.MidY, Area.Width * .44f, Area.Height * .36f, tube.Fade(.55f));
        TextPainter.Draw(canvas, Text, Area.MidX, Area.MidY - 1, Style.Title with { Size = 42 }, isDim ? tube : Tone.Text, Align.Centre,
            fit: Area.Width - 70, drop: tube.Shade(.35f), outline: 2);
    }
}
