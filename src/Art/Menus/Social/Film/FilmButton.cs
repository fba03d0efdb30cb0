namespace Kerbstorm;

/// <summary>The one booster that the film offers: large, with its name and key, and a glove on it.</summary>
public sealed class FilmButton : Pressable
{
    const float Corner = 32;

    public FilmButton(Picture booster, string name)
    {
        Size = new(190, 190);
        Shortcut = Key.One;
        Children =
        [
            new Image(booster) { Top = 14, Size = new(120) },
            new Lettering(name, Style.Label) { Left = 8, Right = 8, Bottom = 16 },
            new PointingGlove { Target = this },
            new KeyCap("1") { Left = -8, Top = -10, Scale = new(1.3f) },
        ];
    }

    protected override void OnShown()
    {
        this.PopUp();
        Cue.Play("trophy_tick");
    }

    protected override void Draw(SKCanvas canvas) =>
        Pieces.Raised(canvas, Area, IsHovered ? Surface.Of(Tone.Second.Lit(.15f)) : Surface.Second, Corner, lip: Depth.LipPanel);
}
