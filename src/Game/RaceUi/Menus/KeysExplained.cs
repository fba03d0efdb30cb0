namespace Kerbstorm;

/// <summary>All that a player does in a race, in the order in which it comes up, with the keys for it.</summary>
public sealed class KeysExplained : Plate
{
    const float RowHeight = 62, Border = 16;

    public KeysExplained()
    {
        var rows = new Column
        {
            Left = Space.Pad,
            Right = Space.Pad,
            Children =
            [
                Line("HowTo_Launch", RaceControls.Text("Key_Space")),
                Line("HowTo_Lane", "A", "D"),
                Line("HowTo_Boosters", "1", "2", "3"),
                Line("HowTo_Rage", "R"),
                Line("HowTo_Pause", RaceControls.Text("Key_Escape")),
            ]
        };
        Height = rows.Children.Length * RowHeight + 2 * Border;
        Children = [rows];
    }

    static Element Line(string textKey, params string[] keys) => new()
    {
        Left = 0,
        Right = 0,
        Height = RowHeight,
        Children =
        [
            new Row { Left = 0, Width = 134, Gap = 6, KeepsDirection = true, Children = [.. keys.Select(key => new KeyCap(key))] },
            new Label("RaceControls", textKey) { Left = 154, Right = 0, Align = Align.Left, Style = Style.Body with { Size = 26 } },
        ]
    };
}
