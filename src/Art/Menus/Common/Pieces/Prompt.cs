namespace Kerbstorm;

/// <summary>A popup that says or asks one thing: a title, a picture in a lit window, a few words, and buttons one below the other.</summary>
public class Prompt : Popup
{
    protected const float InnerWidth = 540;

    protected readonly Label Message = new() { Width = InnerWidth, Wraps = true, Style = Style.Body with { Size = 28 } };
    protected readonly Column Content = new() { Gap = Space.GapWide, Padding = 32 };

    /// <param name="light">Of the window behind the picture.</param>
    /// <param name="hasCross">The cross and Escape call <see cref="Dismiss"/>.</param>
    public Prompt(string title, string message, Picture? picture, SKColor light, bool hasCross = true)
    {
        Message.Text = message;
        Content.Add(picture == null ? new Element { Height = 8 } : Window(picture, light));
        Content.Add(Message);
        Add(hasCross
            ? new Panel(title) { Width = 616, Content = Content, Closed = Dismiss }
            : new Panel(title) { Width = 616, Content = Content });
    }

    /// <summary>What the cross does instead of closing.</summary>
    public Action? Dismissed { get; set; }

    /// <summary>The yellow one answers to Enter.</summary>
    public Button AddButton(string text, ButtonKind kind, Action pressed, Picture? icon = null) => Content.Add(new Button(text)
    {
        Size = new(InnerWidth, kind == ButtonKind.Primary ? 100 : 84),
        Kind = kind,
        Icon = icon,
        Pressed = pressed,
        Shortcut = kind == ButtonKind.Primary ? Key.Enter : null,
    });

    /// <summary>Below what is there already.</summary>
    public T AddPiece<T>(T piece) where T : Element => Content.Add(piece);

    protected virtual void Dismiss() => (Dismissed ?? Close)();

    static Element Window(Picture picture, SKColor light) => new()
    {
        Top = 30,
        Size = new(InnerWidth + 12, 260),
        Children =
        [
            new Framed { Picture = new Sticker($"prompt {light}", (canvas, area) => PaintLight(canvas, area, light)) },
            new Glints(6) { Left = 40, Right = 40, Top = 20, Bottom = 20 },
            new Image(picture) { Size = picture is Icon ? new(170) : new(300, 226), Offset = new(0, 4), Components = [new Floating(6)] },
        ],
    };

    static void PaintLight(SKCanvas canvas, SKRect area, SKColor light)
    {
        Scenery.Rays(canvas, area, new(area.MidX, area.MidY), light, Colours.Mix(light, Tone.Vip, .25f).Shade(.1f), 0);
        Brush.Glow(canvas, area.MidX, area.MidY, area.Width * .5f, area.Height * .8f, light.Lit(.5f).Fade(.8f));
    }
}
