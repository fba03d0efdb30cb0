namespace Kerbstorm;

/// <summary>Spares a phone: shadows and frame rate by its memory. A desktop finds its own pace.</summary>
public sealed class PerformanceManager : KeptService<PerformanceManager>
{
    const float SecondsBetweenLooks = 10;

    public static bool HasShadows(int graphicsMegabytes) => graphicsMegabytes >= 1024;

    public static int FrameRate(int systemMegabytes) => systemMegabytes < 2048 ? 20 : 30;

    protected override void OnStarted()
    {
        if (!Device.IsPhone)
            return;
        Device.DrawsShadows = HasShadows(Device.MemoryInMegabytes); // a phone's graphics share its memory
        Device.FrameCap = FrameRate(Device.MemoryInMegabytes);
        Run(WatchMemory());
    }

    static IEnumerator<Wait> WatchMemory()
    {
        while (true)
        {
            yield return Wait.Real(SecondsBetweenLooks);
            if (Device.IsShortOfMemory)
                Device.FreeMemory();
        }
    }
}
