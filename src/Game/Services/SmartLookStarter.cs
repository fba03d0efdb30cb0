namespace Kerbstorm;

/// <summary>Remembers whether the first race and its rewards are behind the player. Nothing is recorded.</summary>
public sealed class SmartLookStarter : KeptService<SmartLookStarter>
{
    public const string key = "SmartLookRecord";

    public static string apiKey => Session.Settings.SessionRecordingKey;
    public static bool IsSmartLookRecorded { get => Preferences.Flag(key); set => Preferences.Set(key, value); }

    public bool isStarted { get; private set; }

    protected override void OnStarted() => isStarted = !IsSmartLookRecorded;

    /// <summary>Where a recording would end. There is none to stop.</summary>
    public static void StopRecording() { }
}
