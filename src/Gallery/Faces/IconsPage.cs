namespace Kerbstorm;

public sealed class IconsPage : Page
{
    public IconsPage() : base("ICONS") =>
        Add(new Grid
        {
            Top = 130,
            Left = Space.Edge,
            Right = Space.Edge,
            Columns = 6,
            RowHeight = 120,
            Gap = 6,
            Children =
            [
                .. Icons.All.Select(icon => Named(icon.Name, icon.Icon)),
            ]
        });

    static Element Named(string name, Icon icon) => new()
    {
        Children =
        [
            new Image(icon) { Top = 4, Size = new(76, 76) },
            new Label(name) { Bottom = 0, Height = 26, Left = -4, Right = -4, Style = Style.Small, Colour = Tone.TextSoft },
        ]
    };
}
