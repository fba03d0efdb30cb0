namespace Kerbstorm;

/// <summary>The people at the finish line. They are heard from afar, and rise for the great moments of a race.</summary>
public sealed class FinishCrowd : Actor
{
    const float Calm = 0.35f, CalmsIn = 7; // seconds
    const float Reach = 50; // metres

    readonly AudioSource voices = new() { Clip = SoundBank.Find("crowd_loop"), Loop = true, PlaysWhenShown = true, Volume = Calm, Reach = Reach, FadeSeconds = 0.5f };
    readonly AudioSource cheer = new() { Clip = SoundBank.Find("cheer"), Reach = Reach };

    public FinishCrowd() : base("Crowd") => Components = [voices, cheer];

    /// <summary>A cheer, and a while until everybody sits down again.</summary>
    public void Rise()
    {
        voices.Volume = 1;
        if (!cheer.IsPlaying)
            cheer.Play();
    }

    protected override void OnFrame() => voices.Volume = MathF.Max(Calm, voices.Volume - Time.Delta / CalmsIn);
}
