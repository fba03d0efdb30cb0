namespace Engine;

/// <summary>
/// A finished sound. Clips made by code are named before they are made; until then they are silent, and a loop that was
/// started waits for its samples.
/// </summary>
public sealed class SoundClip(string name)
{
    volatile PackedSamples? samples;

    public string Name => name;
    /// <summary>None until it is made.</summary>
    public PackedSamples? Samples => samples;
    public bool IsMade => samples != null;
    public float Seconds => (samples?.Frames ?? 0f) / Audio.SampleRate;

    /// <summary>Decibels at which it plays against the others.</summary>
    public float Level { get; init; }

    public void Fill(float[] left, float[] right) => samples = new(left, right);
}
