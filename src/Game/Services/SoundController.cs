namespace Kerbstorm;

/// <summary>The sounds that several screens share, the music, and what the two switches of the settings do to all sounds.</summary>
public sealed class SoundController : Singleton<SoundController>
{
    const float On = -6.0206f, Off = -60; // in dB: half as loud, and silent

    /// <summary>Goes on all the time, but is heard only in the menu.</summary>
    public readonly AudioSource gameMusicAudioSource = new()
    {
        Clip = SoundBank.Find("music_menu"),
        Group = Sound.Music,
        Loop = true,
        PlaysWhenShown = true,
        Mute = true,
        FadeSeconds = 1,
    };
    public readonly AudioSource buttonAudioSource = Effect("button_click");
    public readonly AudioSource missionAudioSource = Effect("star");
    public readonly AudioSource adRewardAudioSource = Effect("diamond");
    public readonly AudioSource coinRewardAudioSource = Effect("coin_gain");
    public readonly AudioSource cashOutAudioSource = Effect("cash_tick");
    public readonly AudioSource poleAudioSource = Effect("wheel_tick");
    public readonly AudioSource countdownAudioSource = Effect("countdown");

    static AudioSource Effect(string name) => new() { Clip = SoundBank.Find(name), Group = Sound.Interface };

    protected override void AwakeSingleton()
    {
        AudioSource[] sources =
        [
            gameMusicAudioSource, buttonAudioSource, missionAudioSource, adRewardAudioSource,
            coinRewardAudioSource, cashOutAudioSource, poleAudioSource, countdownAudioSource,
        ];
        foreach (var source in sources)
            Object.Attach(source);
        Object.Attach(new EveningAir());
        Object.Attach(new MenuMusic(gameMusicAudioSource));
        SettingsProfile.OnGameMusicStateChanged += HandleChangeGameMusicState;
        SettingsProfile.OnGameSoundStateChanged += HandleChangedGameSoundState;

        // At once and not before the first frame: whoever has just made this service may ask for music in the next line.
        InitGameSoundSettings();
        SetGameMusicState(false);
    }

    protected override void OnDestroyed()
    {
        SettingsProfile.OnGameMusicStateChanged -= HandleChangeGameMusicState;
        SettingsProfile.OnGameSoundStateChanged -= HandleChangedGameSoundState;
    }

    /// <summary>Stores both switches as they stand, so that all who listen hear of them.</summary>
    public void InitGameSoundSettings()
    {
        SettingsProfile.IsGameMusicOpen = SettingsProfile.IsGameMusicOpen;
        SettingsProfile.IsGameSoundOpen = SettingsProfile.IsGameSoundOpen;
    }

    public void OnPressedButton() => buttonAudioSource.Play();

    /// <summary>Heard only if the player wants music at all.</summary>
    public void SetGameMusicState(bool state) => gameMusicAudioSource.Mute = !(state && SettingsProfile.IsGameMusicOpen);

    public void HandleChangedGameSoundState(bool state)
    {
        buttonAudioSource.Mute = !state;
        Sound.Interface.Decibels = Sound.Game.Decibels = state ? On : Off;
    }

    /// <summary>In a race the music keeps its state.</summary>
    public void HandleChangeGameMusicState(bool state)
    {
        if (Scenes.Current.Name == StartScene.Name || state && Scenes.Current.Name == MenuController.SceneName)
            SetGameMusicState(state);
    }
}
