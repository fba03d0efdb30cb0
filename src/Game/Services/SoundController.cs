namespace Kerbstorm;

/// <summary>Sounds of the menu, and what the two switches of the settings do to all sounds.</summary>
public static class SoundController
{
    const float On = -6.0206f, Off = -60; // in dB: half as loud, and silent

    static SoundController() => Statics.EmptiedBy(() => Volume = On);

    /// <summary>Goes on all the time, but is heard only in the menu.</summary>
    public static SharedSound gameMusicAudioSource { get; } = new("Music") { IsMuted = true };
    public static SharedSound buttonAudioSource { get; } = new("Button");
    public static SharedSound missionAudioSource { get; } = new("Mission");
    public static SharedSound adRewardAudioSource { get; } = new("AdReward");
    public static SharedSound coinRewardAudioSource { get; } = new("Coin");
    public static SharedSound cashOutAudioSource { get; } = new("CashOut");
    public static SharedSound poleAudioSource { get; } = new("Pole");
    public static SharedSound countdownAudioSource { get; } = new("Countdown");

    /// <summary>Of everything but the music, in dB.</summary>
    public static float Volume { get; private set; } = On;

    /// <summary>Once, in the first scene.</summary>
    public static void Start()
    {
        SettingsProfile.OnGameMusicStateChanged += HandleChangeGameMusicState;
        SettingsProfile.OnGameSoundStateChanged += HandleChangedGameSoundState;
        SetGameMusicState(false);
        HandleChangedGameSoundState(SettingsProfile.IsGameSoundOpen);
    }

    public static void OnPressedButton() => buttonAudioSource.Play();

    /// <summary>Heard only if the player wants music at all.</summary>
    public static void SetGameMusicState(bool state) => gameMusicAudioSource.IsMuted = !(state && SettingsProfile.IsGameMusicOpen);

    public static void HandleChangedGameSoundState(bool state)
    {
        buttonAudioSource.IsMuted = !state;
        Volume = state ? On : Off;
    }

    /// <summary>In a race the music keeps its state.</summary>
    public static void HandleChangeGameMusicState(bool state)
    {
        if (Scenes.Current.Name == "GameSyncorizeScene" || state && Scenes.Current.Name == "MenuScene") SetGameMusicState(state);
    }
}
