namespace Engine;

/// <summary>Gives single frames of a packed clip. The last two stretches stay unpacked, so it can go to and fro over a border.</summary>
sealed class ClipReader
{
    const int SamplesOfStretch = 2 * PackedSamples.Stretch;

    readonly short[] unpacked = new short[2 * SamplesOfStretch];
    readonly int[] stretches = [-1, -1];
    PackedSamples? clip;

    public Vector2 Read(PackedSamples samples, int frame)
    {
        int stretch = frame / PackedSamples.Stretch, half = stretch % 2;
        if (stretches[half] != stretch || clip != samples)
            Unpack(samples, stretch, half);
        int at = half * SamplesOfStretch + 2 * (frame % PackedSamples.Stretch);
        return new(unpacked[at], unpacked[at + 1]);
    }

    void Unpack(PackedSamples samples, int stretch, int half)
    {
        if (clip != samples)
            stretches.AsSpan().Fill(-1);
        clip = samples;
        stretches[half] = stretch;
        samples.Unpack(stretch, unpacked.AsSpan(half * SamplesOfStretch, SamplesOfStretch));
    }
}
