namespace Engine;

/// <summary>The one mixer and its groups. Without a sound device everything runs the same, in silence.</summary>
public static class Sound
{
    public static Mixer Mixer { get; } = new();

    public static SoundGroup Interface { get; } = new();
    /// <summary>Stands still while game time does.</summary>
    public static SoundGroup Game { get; } = new();
    public static SoundGroup Music { get; } = new();
    /// <summary>What lies around everything, and goes on while all else is switched off for a moment.</summary>
    public static SoundGroup Air { get; } = new();

    static Sound() => Statics.EmptiedBy(() =>
    {
        foreach (var group in new[] { Interface, Game, Music, Air })
        {
            group.Pitch = 1;
            group.Decibels = 0;
            group.IsHeld = false;
        }
    });

    internal static void FollowTime() => Game.IsHeld = Time.Scale == 0;
}
