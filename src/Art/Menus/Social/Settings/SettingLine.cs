namespace Kerbstorm;

/// <summary>One thing to set: its sign, its name, and at the end what sets it.</summary>
public sealed class SettingLine : Plate
{
    const float Margin = 20, NameStart = 92;

    public static readonly Icon Globe = new(
        Icons.Dot(32, 32, 29, Tone.Second),
        Icons.S("M32 6V58M7 32H57M32 6C14 20 14 44 32 58C50 44 50 20 32 6", 4, SKColors.White));

    /// <param name="control">It needs a width.</param>
    public SettingLine(Picture sign, string name, Element control)
    {
        Height = 96;
        control.Right = Margin;
        Children =
        [
            new Image(sign) { Left = Margin + 2, Size = new(52) },
            new Label(name) { Left = NameStart, Right = control.Width + Margin * 2, Align = Align.Left, Style = Style.Number },
            control,
        ];
    }
}
