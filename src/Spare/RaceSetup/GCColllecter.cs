using System.Diagnostics;

namespace Kerbstorm;

/// <summary>For developers: measures how long a full collection takes when it is run every so many frames.</summary>
public class GCColllecter : Component
{
    const int AllocSize = 1024, GcAccumMillis = 5;

    static readonly int[] frameCounts = [1, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100];

    /// <summary>Frames between two collections, and the mean milliseconds of one.</summary>
    public string report = "Interval,Time\n";

    readonly List<byte[]> buffers = [];
    readonly Stopwatch sw = new();
    int frameCountIndex, numCollections;

    protected override void OnFrame()
    {
        if (frameCountIndex == frameCounts.Length)
            return;
        if (Time.Frame % frameCounts[frameCountIndex] == 0)
            Collect();
        buffers.Add(new byte[AllocSize]);
    }

    void Collect()
    {
        buffers.Clear();
        sw.Start();
        GC.Collect();
        sw.Stop();
        numCollections++;
        if (sw.Elapsed.TotalMilliseconds <= GcAccumMillis)
            return;
        report += $"{frameCounts[frameCountIndex++]},{sw.Elapsed.TotalMilliseconds / numCollections}\n";
        numCollections = 0;
        sw.Reset();
    }
}
