namespace Tools;

/// <summary>The highest point of the curve through the samples, which lies between them as often as on them.</summary>
sealed class TruePeak
{
    const int Points = 4, Reach = 12; // between two samples; samples on either side that shape the curve there
    /// <summary>The curve between quiet samples never rises above a loud one.</summary>
    const float Rise = 2;

    static readonly float[][] weights = [.. Enumerable.Range(1, Points - 1).Select(WeightsAt)];

    readonly float[] last = new float[2 * Reach];

    public float Highest { get; private set; }

    public void Add(float sample)
    {
        Array.Copy(last, 1, last, 0, last.Length - 1);
        last[^1] = sample;
        float near = Math.Max(Math.Abs(last[Reach - 1]), Math.Abs(last[Reach]));
        Highest = Math.Max(Highest, near);
        if (near * Rise < Highest)
            return;
        foreach (float[] point in weights)
        {
            float value = 0;
            for (int i = 0; i < last.Length; i++)
                value += point[i] * last[i];
            Highest = Math.Max(Highest, Math.Abs(value));
        }
    }

    static float[] WeightsAt(int point) => [.. Enumerable.Range(0, 2 * Reach).Select(i =>
    {
        double away = Math.PI * (i - Reach + 1 - (double)point / Points), window = Math.Cos(away / (2 * Reach));
        return (float)(Math.Sin(away) / away * window * window);
    })];
}
