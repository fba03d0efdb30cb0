namespace Kerbstorm;

/// <summary>Scraps of paper that flutter down over the whole window, once.</summary>
public class Confetti : Backdrop
{
    const int Scraps = 110;
    const float Seconds = 8;

    static readonly SKColor[] colours = [Tone.Action, Tone.Negative, Tone.Diamond, Tone.Positive, Tone.Vip, Tone.Text];

    /// <summary>Start and speed in shares of the window.</summary>
    readonly (Vector2 Start, float Speed, float Spin)[] scraps =
        [.. Enumerable.Range(0, Scraps).Select(_ => (new Vector2(Whim.Between(0, 1), Whim.Between(-1, .25f)), Whim.Between(.27f, .5f), Whim.Between(2, 7)))];

    float seconds;

    protected override void OnFrame()
    {
        seconds += Time.RealDelta;
        if (seconds > Seconds)
            Destroy();
    }

    protected override void Draw(SKCanvas canvas)
    {
        for (int i = 0; i < Scraps; i++)
        {
            var (start, speed, spin) = scraps[i];
            float down = start.Y + speed * seconds, turn = i + spin * seconds;
            if (down is < 0 or > 1)
                continue;
            canvas.Save();
            canvas.Translate(start.X * Area.Width + MathF.Sin(turn * .6f) * 26, down * Area.Height);
            canvas.RotateRadians(turn * .5f);
            canvas.DrawRect(Rects.Around(0, 0, 20, 2 + 11 * MathF.Abs(MathF.Cos(turn))), Brush.Fill(colours[i % colours.Length]));
            canvas.Restore();
        }
    }
}
