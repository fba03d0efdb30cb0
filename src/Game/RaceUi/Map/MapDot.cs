namespace Kerbstorm;

/// <summary>One racer on the small map: a red dot for a rival, a green arrow for the player.</summary>
public class MapDot : Image
{
    static readonly Picture arrow = new Sticker("map arrow", Arrow), dot = new Sticker("map dot", Dot);

    readonly PositioningCar progress;
    Vector3 position, velocity;

    public MapDot(CarStatistic racer, bool isPlayer)
    {
        float side = isPlayer ? 20 : 15;
        Picture = isPlayer ? arrow : dot;
        Left = -side / 2;
        Top = -side / 2;
        Size = new(side);
        progress = racer.PositioningCar;
        position = progress.ResetPoint.position;
    }

    /// <summary>One frame of a damped spring towards its racer.</summary>
    /// <param name="seconds">About how long it takes to get there.</param>
    public Vector3 Follow(float seconds)
    {
        var goal = progress.ResetPoint.position;
        float stiffness = 2 / seconds, decay = MathF.Exp(-stiffness * Time.Delta);
        Vector3 away = position - goal, pull = (velocity + stiffness * away) * Time.Delta;
        velocity = (velocity - stiffness * pull) * decay;
        return position = goal + (away + pull) * decay;
    }

    static void Dot(SKCanvas canvas, SKRect area)
    {
        canvas.DrawOval(area, Brush.Fill(Tone.Ink));
        canvas.DrawOval(area.Inset(1.8f), Brush.Fill(Tone.Negative));
    }

    /// <summary>Points up.</summary>
    static void Arrow(SKCanvas canvas, SKRect area)
    {
        using var shape = Brush.Polygon(
            new(area.MidX, area.Top + 2), new(area.Right - 3, area.Bottom - 3), new(area.MidX, area.Bottom - 6), new(area.Left + 3, area.Bottom - 3));
        canvas.DrawPath(shape, Brush.Line(Tone.Ink, 7));
        canvas.DrawPath(shape, Brush.Line(Tone.Text, 4));
        canvas.DrawPath(shape, Brush.Fill(Tone.Positive));
    }
}
