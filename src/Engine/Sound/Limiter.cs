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
            float left = stereo[i], right = stereo[i + 1];
            highest = Math.Max(highest, Math.Max(Math.Abs(left), Math.Abs(right)));
            stereo[i] = held[at] * gain;
            stereo[i + 1] = held[at + 1] * gain;
            held[at] = left;
            held[at + 1] = right;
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
}
