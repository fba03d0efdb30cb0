namespace Kerbstorm;

/// <summary>Stands where a list has no rows, and says why.</summary>
public sealed class EmptyList : Element
{
    public EmptyList(Picture picture, string table, string key)
    {
        Size = new(540, 290);
        Children =
        [
            new Image(picture) { Top = 0, Size = new(170), Components = [new Floating(6)] },
            new Label(table, key)
            {
                Top = 184, Left = 0, Right = 0, Bottom = 0, Wraps = true, Shadow = Tone.Ink,
                Style = Style.Strong with { Size = 28 },
            },
        ];
    }
}
