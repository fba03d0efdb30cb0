namespace Kerbstorm;

/// <summary>The sounds of trophies and races that are counted.</summary>
public sealed class FillSoundController : Component
{
    const float FirstPitch = .9f, LastPitch = 1.5f, SecondsBetweenTicks = BasicSlider.StepSeconds * 2;

    readonly AudioSource fillSoundSource = new() { Group = Sound.Interface };
    Sequence? ticking;

    public static void PlayConfettiSound() => Cue.Play("confetti_cannon");
    public static void PlayChestSound() => Cue.Play("star");
    public static void PlayProgressionSound() => Cue.Play("card_turn");

    /// <summary>Ticks that rise in pitch for that many seconds.</summary>
    public void PlayFillSound(float animTime)
    {
        StopFillSound();
        ticking = Run(Tick(animTime));
    }

    public void StopFillSound() => ticking?.Stop();

    protected override void OnCreated() => Object.Attach(fillSoundSource);

    IEnumerator<Wait> Tick(float risingSeconds)
    {
        fillSoundSource.Clip = SoundBank.Find("trophy_tick");
        for (double start = Time.Now; ;)
        {
            float share = Math.Min(1, (float)(Time.Now - start) / risingSeconds);
            fillSoundSource.Pitch = float.Lerp(FirstPitch, LastPitch, share);
            fillSoundSource.Play();
            yield return SecondsBetweenTicks;
        }
    }
}
