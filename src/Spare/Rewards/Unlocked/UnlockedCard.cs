namespace Kerbstorm;

/// <summary>A track, booster or car that a level opens: picture, name and a line about it.</summary>
public abstract class UnlockedCard : Plate
{
    const float TextLeft = 170;

    readonly Image portrait = new() { Left = Space.Pad, Top = 10, Size = new(130, 98) };
    readonly Label title = new()
    {
        Left = TextLeft,
        Right = Space.Pad,
        Top = 10,
        Height = 42,
        Style = Style.Heading,
        Align = Align.Left,
    };
    readonly Label line = new()
    {
        Left = TextLeft,
        Right = Space.Pad,
        Top = 54,
        Height = 56,
        Style = Style.SmallStrong,
        Align = Align.Left,
        Colour = Tone.TextSoft,
        Wraps = true,
    };

    protected UnlockedCard() : base(Kerbstorm.Surface.Panel)
    {
        Size = new(640, 124);
        Children = [portrait, title, line];
    }

    protected void Show(Picture? picture, string name, string about)
    {
        portrait.Picture = picture;
        title.Text = name;
        line.Text = about;
    }

    protected void Show(CarPreset car)
    {
        Show(car.carSkins[0].skinSprite, car.m_carName, Texts.Find("GeneralTables", $"{car.carRarity}"));
        line.Colour = GameData.GetCarRaretyColor(car.carRarity);
    }
}
