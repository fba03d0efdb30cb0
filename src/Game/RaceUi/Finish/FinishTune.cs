namespace Kerbstorm;

/// <summary>The few bars of music that tell how a race has ended.</summary>
static class FinishTune
{
    public static void Play(SceneObject screen, bool won)
    {
        if (!SettingsProfile.IsGameMusicOpen)
            return;
        var source = screen.Attach(new AudioSource { Group = Sound.Music });
        source.PlayOneShot(SoundBank.Find(won ? "music_win" : "music_lose"));
    }
}
