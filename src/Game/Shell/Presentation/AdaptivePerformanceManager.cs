namespace Kerbstorm;

/// <summary>Draws a phone's scene as large as its memory suggests.</summary>
public sealed class AdaptivePerformanceManager : Component
{
    /// <returns>None for a device that does not tell.</returns>
    public static (float Scale, bool HasShadows)? For(int systemMegabytes) => systemMegabytes switch
    {
        <= 0 => null,
        <= 2048 => (.45f, false),
        <= 3072 => (.5f, false),
        <= 6144 => (.55f, true),
        _ => (.75f, true),
    };

    protected override void OnStarted()
    {
        if (!Device.IsPhone || For(Device.MemoryInMegabytes) is not { } picture)
            return;
        Device.RenderScale = picture.Scale;
        Device.DrawsShadows = picture.HasShadows;
    }
}
