namespace Kerbstorm;

/// <summary>One figure of a car: its name and number, over a bar.</summary>
public sealed class CarFigure : Element
{
    readonly float full;
    readonly Label number = new() { Right = 0, Top = 0, Size = new(80, 30), Align = Align.Right, Style = Style.Label };
    readonly ProgressBar bar = new() { Left = 0, Right = 0, Width = null, Bottom = 0, Height = 20, Colour = Tone.Diamond };

    /// <param name="full">The figure that fills the bar.</param>
    public CarFigure(string nameKey, float full)
    {
        this.full = full;
        Children =
        [
            new Label("FrontDoor", nameKey) { Left = 4, Right = 84, Top = 0, Height = 30, Align = Align.Left, Style = Style.Strong, Colour = Tone.TextSoft },
            number,
            bar,
        ];
    }

    public void Show(int figure)
    {
        number.Text = $"{figure}";
        bar.FillTo(figure / full, Motion.Screen);
    }
}
