namespace Kerbstorm;

/// <summary>The three figures of a car, one above the other. They move to those of the next car.</summary>
public sealed class FigureLines : Element
{
    readonly FigureGauge[] gauges = [new(isLine: true), new(isLine: true), new(isLine: true)];
    bool isFilled;

    public FigureLines()
    {
        Height = gauges.Sum(gauge => gauge.Height);
        Children = [new Column { Left = 0, Right = 0, Children = [.. gauges] }];
    }

    public void Show(ShownFigure[] figures)
    {
        foreach (var (gauge, figure) in gauges.Zip(figures))
            gauge.Show(figure, isFilled ? Motion.Screen : 0);
        isFilled = true;
    }
}
