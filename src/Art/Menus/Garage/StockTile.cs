namespace Kerbstorm;

/// <summary>How many of something that races use up are left. A press leads to more.</summary>
public sealed class StockTile : Pressable
{
    const float WindowWidth = 112;

    readonly TonePair tones;
    readonly Label amount = new() { Left = WindowWidth + 22, Right = 70, Top = 46, Height = 50, Style = Style.Title, Align = Align.Left };

    public StockTile(string name, Picture goods, TonePair tones)
    {
        this.tones = tones;
        Name = name;
        Height = 116;
        amount.Shadow = Tone.Ink;
        Children =
        [
            new Image(goods) { Left = 14, Top = 12, Size = new(WindowWidth - 14, 84) },
            new Label(name)
            {
                Left = WindowWidth + 22, Right = 12, Top = 14, Height = 32, Style = Style.Strong, Colour = Tone.TextSoft, Align = Align.Left,
            },
            amount,
            new Plate(Surface.Positive) { Right = 14, Bottom = 20, Size = new(48, 50), Radius = 12, Children =
            [
                new Image(Icons.Plus) { Top = 10, Size = new(26, 26) },
            ]},
        ];
    }

    public int Amount
    {
        get;
        set
        {
            if (value != field && amount.Text != "")
                amount.Punch(.3f, .3f, swings: 1);
            field = value;
            amount.Text = Numbers.Write(value);
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        var face = Pieces.Raised(canvas, Area, Surface.Panel, 22, pressed: IsHeld, lit: IsHovered);
        var window = Rects.Box(Mirrored ? face.Right - 7 - WindowWidth : 7, face.Top + 7, WindowWidth, face.Height - 14);
        ShopLights.Window(canvas, window, tones, new(.5f));
    }
}
