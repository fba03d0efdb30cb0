namespace Kerbstorm;

/// <summary>A small offer: its goods float in a lit window, words and buttons follow. As tall as what it holds.</summary>
public sealed class OfferSheet : Element
{
    const float WindowHeight = 290, Side = 28;

    readonly Column body;

    /// <param name="close">None: it has no cross.</param>
    public OfferSheet(string title, TonePair tones, Picture goods, Action? close, params Element[] lines)
    {
        Width = 632;
        var panel = close == null ? new Panel() : new Panel { Closed = close };
        Goods = new Image(goods) { Top = 46, Bottom = 14, Width = 360, Components = [new Floating()] };
        Window = new LitWindow(tones)
        {
            Left = 10,
            Right = 10,
            Top = 10,
            Height = WindowHeight,
            Children =
            [
                Goods,
                new Glints { Left = 70, Right = 70, Top = 50, Bottom = 30 },
                Amount = new Lettering("", Style.Title with { Size = 56 })
                {
                    Left = 30, Right = 30, Bottom = 10, Height = 66, Align = Align.Right,
                },
            ]
        };
        body = new Column { Left = Side, Right = Side, Top = WindowHeight + 34, Gap = 18, Children = [.. lines] };
        panel.Insert(Window, 0);
        panel.Insert(new TitleSlab(title) { Top = -36 }, 1);
        panel.Add(body);
        Add(panel);
    }

    public Element Window { get; }
    public Image Goods { get; }
    public Label Amount { get; }

    public static Label Words(string text) => new(text) { Left = 8, Right = 8, Style = Style.Number, Wraps = true };

    public static Label SmallPrint(string text) =>
        new(text) { Left = 8, Right = 8, Style = Style.Body, Colour = Tone.TextSoft, Wraps = true };

    /// <summary>Side by side, sharing the width.</summary>
    public static Row Buttons(params Button[] buttons)
    {
        foreach (var button in buttons)
        {
            button.Width = null;
            button.Height = buttons.Length == 1 ? 100 : 88;
        }
        float margin = buttons.Length == 1 ? 50 : 0;
        return new() { Left = margin, Right = margin, Top = 6, Gap = 18, Children = [.. buttons] };
    }

    /// <summary>The quieter way out, below the main button.</summary>
    public static Button Lesser(Button button)
    {
        button.Size = new(360, Space.Touch);
        return button;
    }

    protected override Vector2 Measure(Vector2 room) =>
        new(room.X, WindowHeight + 76 + LengthOf(body, new(room.X, float.PositiveInfinity)).Y);
}
