namespace Kerbstorm;

/// <summary>One thing to set: its sign, its name, and at the end what sets it.</summary>
public sealed class SettingLine : Well
{
    const float Margin = 20, NameStart = 92;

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
