namespace Engine;

/// <summary>One sound in the mix.</summary>
/// <param name="Clip">None for a voice.</param>
/// <param name="Seconds">How far into its clip it is.</param>
public readonly record struct HeardSound(SoundClip? Clip, SoundGroup Group, double Seconds, bool IsFadingOut);
