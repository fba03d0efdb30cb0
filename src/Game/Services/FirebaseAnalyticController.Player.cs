namespace Kerbstorm;

/// <summary>Facts about the player that go with the events.</summary>
public sealed partial class FirebaseAnalyticController
{
    public static void SendUserProperties()
    {
        var street = GetCurrentLevel();
        foreach (var (name, value) in new (string, object)[]
        {
            ("account_id", PlayFabLoginController.UniqePlayfabId),
            ("current_level_number", street),
            ("app_version", Device.Version),
            ("total_level_attempt", street),
            ("install_date", GetInstallDate()),
            ("total_sessions", SessionCount),
            ("total_seconds_in_tutorial", PlayerProfile.TotalSecondInTutorial),
            ("balance_coin", PlayerProfile.Coin),
            ("balance_diamond", PlayerProfile.Diamond),
            ("active_days", ActiveDays),
            ("nb_car", GetNumberOfCar()),
            ("nb_boosters", GetNumberOfBooster()),
            ("is_garage_full", IsGarageFull()),
            ("game_language", PlayerProfile.Language),
            ("is_music_on", SettingsProfile.IsGameMusicOpen),
            ("is_sfx_sound_on", SettingsProfile.IsGameSoundOpen),
            ("pn_opened", PlayerProfile.AppOpenedWithPushNotificationCount),
        }) EventRecord.SetProperty(name, value);
    }

    public static int GetCurrentLevel() => RegimeProfile.GetRegimeTrophyLevel(RegimeProfile.GetRegimeTrophy(GameData.StreetRegimeId));
    public static int GetNumberOfCar() => GameData.AllPlayerCarData.Count(car => car.isCollected);
    public static int GetNumberOfBooster() => GameData.AllPlayerAbilityDatas.Count(booster => booster.isCollected);
    public static bool IsGarageFull() => GameData.AllPlayerCarData.TrueForAll(car => car.isCollected) && GameData.AllPlayerAbilityDatas.TrueForAll(booster => booster.isCollected);

    /// <summary>The day on which this was first asked.</summary>
    public static string GetInstallDate()
    {
        if (!Clock.TryRead(Preferences.Text(InstallKey), out _)) Preferences.Set(InstallKey, Clock.Write(Clock.Now));
        return Preferences.Text(InstallKey);
    }
}
