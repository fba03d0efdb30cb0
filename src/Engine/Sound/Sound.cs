namespace Engine;

/// <summary>The one mixer and its groups. Without a sound device everything runs the same, in silence.</summary>
public static class Sound
{
    public static Mixer Mixer { get; } = new();

    public static SoundGroup Interface { get; } = new();
    public static SoundGroup Game { get; } = new();
    public static SoundGroup Music { get; } = new();

    static Sound() => Statics.EmptiedBy(() => { foreach (var group in new[] { Interface, Game, Music }) (group.Pitch, group.Decibels) = (1, 0); });
}
