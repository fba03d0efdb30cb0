namespace Kerbstorm;

/// <summary>Five stars in an arch, the largest in the middle.</summary>
public static class StarFan
{
    public static readonly Picture Picture = new Painting((canvas, area) =>
    {
        foreach (int step in (ReadOnlySpan<int>)[-2, 2, -1, 1, 0])
        {
            float unit = area.Height / 10;
            canvas.Save();
            canvas.Translate(area.MidX + step * unit * (5.4f - Math.Abs(step) * .45f), area.MidY + unit * (step * step * .5f - .6f));
            canvas.RotateDegrees(step * 12);
            Icons.Star.Draw(canvas, 0, 0, unit * (6.6f - Math.Abs(step) * 1.3f));
            canvas.Restore();
        }
    });
}
