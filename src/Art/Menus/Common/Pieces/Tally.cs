namespace Kerbstorm;

/// <summary>An amount in a dark pill, with its sign standing out of one end.</summary>
public sealed class Tally : Element
{
    public Tally(Picture? sign = null, string text = "")
    {
        Size = new(172, 44);
        Children =
        [
            Sign = new Image(sign) { Left = 0, Size = new(44, 44) },
            Amount = new Label(text) { Left = 48, Right = 14, Style = Style.Label },
        ];
    }

    public ShownPrice Cost
    {
        set
        {
            Sign.Picture = value.Sign;
            Amount.Text = value.Text;
        }
    }

    public Image Sign { get; }
    public Label Amount { get; }

    protected override void Draw(SKCanvas canvas) =>
        Pieces.Well(canvas, new(Mirrored ? 0 : 18, 2, Area.Right - (Mirrored ? 18 : 0), Area.Bottom - 2), 16);
}
