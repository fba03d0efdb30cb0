namespace Engine;

/// <summary>
/// Keeps a stream below a ceiling. It hears each peak at least two milliseconds before it passes it on, so it can turn
/// everything down gently, where clipping or a sudden step would be heard.
/// </summary>
public sealed class Limiter(float ceiling)
{
    const double BlockSeconds = 0.002;
    const float Recovery = (float)(2 * BlockSeconds); // half of the volume comes back in a quarter of a second

    static readonly int block = 2 * Audio.Frames(BlockSeconds);

    readonly float[] held = new float[2 * block]; // one block goes out while the one after it is known already
    int at;
    float highest, highestBefore; // of the block that comes in, and of the one before
    float from = 1;
    Side left, right;

    /// <summary>What it leaves of the volume at the moment, 1 at most.</summary>
    public float Gain { get; private set; } = 1;

    /// <param name="stereo">Comes back two blocks later.</param>
    public void Pass(Span<float> stereo)
    {
        for (int i = 0; i < stereo.Length; i += 2)
        {
            if (at % block == 0)
                BeginBlock();
            float gain = from + (Gain - from) * (at % block) / block;
            highest = Math.Max(highest, Math.Max(left.Rise(stereo[i]), right.Rise(stereo[i + 1])));
            (held[at], stereo[i]) = (stereo[i], held[at] * gain);
            (held[at + 1], stereo[i + 1]) = (stereo[i + 1], held[at + 1] * gain);
            at = (at + 2) % held.Length;
        }
    }

    /// <summary>Between two blocks the gain suits both, so on the way from one end to the other it suits all that lies there.</summary>
    void BeginBlock()
    {
        from = Gain;
        Gain = Math.Min(Math.Min(1, from + Recovery), ceiling / Math.Max(ceiling, Math.Max(highest, highestBefore)));
        highestBefore = highest;
        highest = 0;
    }

    /// <summary>The last samples of one side. The loudspeaker draws a curve through them, which may rise above both of two neighbours.</summary>
    struct Side
    {
        float first, second, third;

        public float Rise(float next)
        {
            float between = (9 * (second + third) - first - next) / 16;
            first = second;
            second = third;
            third = next;
            return Math.Max(Math.Abs(between), Math.Abs(next));
        }
    }
}
