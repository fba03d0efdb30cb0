namespace Kerbstorm;

/// <summary>A name on a small plate whose tip points down at a car.</summary>
public class NameFlag : Element
{
    const float Margin = 18, Tip = 14;
    static readonly SKColor Colour = Tone.Hex(0x20E5E5);

    readonly Label label = new() { Style = Style.Label, Colour = Tone.Ink, Literal = true };

    public NameFlag()
    {
        Size = new(80, 44);
        Children = [label];
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Width = TextPainter.Measure(value, label.Style) + 2 * Margin;
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        float x = Area.MidX, y = Area.Bottom;
        Brush.Facet(canvas, Tone.Ink, x - Tip - 4, y, x + Tip + 4, y, x, y + Tip + 5);
        Brush.Slab(canvas, Area.Inset(-3), Radius.Small + 3, Depth.Lean, Brush.Fill(Tone.Ink));
        Brush.Slab(canvas, Area, Radius.Small, Depth.Lean, Brush.Fill(Colour));
        Brush.Facet(canvas, Colour, x - Tip, y - 1, x + Tip, y - 1, x, y + Tip);
    }
}
