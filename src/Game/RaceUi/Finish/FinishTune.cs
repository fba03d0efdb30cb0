namespace Kerbstorm;

/// <summary>The few bars of music that tell how a race has ended.</summary>
static class FinishTune
{
    /// <summary>Seconds in which it goes when the player leaves before its end.</summary>
    const float Fade = .6f;

    public static void Play(SceneObject screen, bool won)
    {
        if (!SettingsProfile.IsGameMusicOpen)
            return;
        var source = screen.Attach(new AudioSource { Group = Sound.Music, FadeSeconds = Fade });
        source.PlayOneShot(SoundBank.Find(won ? "music_win" : "music_lose"));
    }
}
