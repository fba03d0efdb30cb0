namespace Kerbstorm;

/// <summary>What the player sets for this device. None of it goes to the saved copy.</summary>
public static class SettingsProfile
{
    const string UnitKey = "is_KMH", MusicKey = "game_music_state", SoundKey = "game_sound_state";

    static SettingsProfile() => Statics.EmptiedBy(() => OnIsKMHChanged = OnGameMusicStateChanged = OnGameSoundStateChanged = null);

    public static event Action<bool>? OnIsKMHChanged, OnGameMusicStateChanged, OnGameSoundStateChanged;

    /// <summary>Stored the other way round: 0 for km/h, 1 for mph.</summary>
    public static bool IsKMH
    {
        get => Preferences.Int(UnitKey) == 0;
        set
        {
            Preferences.Set(UnitKey, !value);
            OnIsKMHChanged?.Invoke(value);
        }
    }

    public static bool IsGameMusicOpen
    {
        get => IsOn(MusicKey);
        set
        {
            Preferences.Set(MusicKey, value);
            OnGameMusicStateChanged?.Invoke(value);
        }
    }

    /// <summary>Sounds of the menu and of the race, but not the music.</summary>
    public static bool IsGameSoundOpen
    {
        get => IsOn(SoundKey);
        set
        {
            Preferences.Set(SoundKey, value);
            OnGameSoundStateChanged?.Invoke(value);
        }
    }

    /// <summary>Tells the listeners and stores nothing: for silence that lasts only a while.</summary>
    public static void AnnounceSound(bool sound, bool music)
    {
        OnGameSoundStateChanged?.Invoke(sound);
        OnGameMusicStateChanged?.Invoke(music);
    }

    static bool IsOn(string key)
    {
        if (!Preferences.Has(key))
            Preferences.Set(key, true);
        return Preferences.Int(key) == 1;
    }
}
