namespace Kerbstorm;

/// <summary>A track, booster or car that a level opens: picture, name and a line about it.</summary>
public sealed class UnlockedCard : Plate
{
    public UnlockedCard(Picture? picture, string name, string about, SKColor aboutColour) : base(Kerbstorm.Surface.Panel)
    {
        Size = new(640, 124);
        Children =
        [
            new Image(picture) { Left = Space.Pad, Top = 10, Size = new(130, 98) },
            new Label(name) { Left = 170, Right = Space.Pad, Top = 10, Height = 42, Style = Style.Heading, Align = Align.Left },
            new Label(about)
            {
                Left = 170, Right = Space.Pad, Top = 54, Height = 56, Style = Style.SmallStrong, Align = Align.Left,
                Colour = aboutColour, Wraps = true,
            },
        ];
    }
}
