namespace Kerbstorm;

/// <summary>
/// Somebody speaks, large: the portrait rises behind a sheet of paper that carries their name and their words.
/// </summary>
public sealed class Lectern : Element
{
    const float PaperHeight = 190;

    readonly Image portrait;

    public Lectern(string name, Picture? speaker, string words, SKColor colour)
    {
        Left = Space.Edge;
        Right = Space.Edge;
        Words = new Label(words)
        {
            Left = 36,
            Right = 36,
            Top = 40,
            Bottom = 16,
            Wraps = true,
            Style = Style.Body with { Size = 27 },
            Colour = Tone.Ink,
        };
        Children =
        [
            new Element { Left = 0, Right = 0, Top = -40, Bottom = PaperHeight - 8, Clips = true, Children =
            [
                portrait = new Image(speaker) { Left = 0, Right = 0, Top = 40, Bottom = 0 },
            ]},
            new Plate(Surface.Paper) { Left = 0, Right = 0, Bottom = 0, Height = PaperHeight, Radius = 24, Children =
            [
                new TitleSlab(name) { Top = -40, Surface = Surface.Of(colour) },
                Words,
            ]},
        ];
    }

    public Label Words { get; }

    protected override void OnShown()
    {
        portrait.Offset = new(0, Size.Y - PaperHeight);
        portrait.SlideTo(default, .45f).Ease(Ease.OutQuart);
        Words.TypeOut(.7f).Delay(.3f);
    }
}
