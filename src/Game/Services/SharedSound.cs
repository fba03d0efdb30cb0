namespace Kerbstorm;

/// <summary>A sound that several screens use. The device of the window listens to <see cref="Played"/>.</summary>
public sealed class SharedSound(string name)
{
    public static event Action<SharedSound>? Played;

    public string Name => name;
    public bool IsMuted { get; set; }

    /// <summary>From its beginning.</summary>
    public void Play() { if (!IsMuted) Played?.Invoke(this); }
}
