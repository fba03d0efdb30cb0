using System.Diagnostics;
using Desktop;

namespace Tools;

/// <summary>One run of the game, started as a player starts it: first visits in the menu, a break, and forty races.</summary>
static class SittingFigures
{
    const float SecondsAway = 8;

    /// <param name="folder">Another process has played there: this one has compiled and painted nothing yet.</param>
    public static IEnumerable<(string, double)> Measure(string folder)
    {
        using var screen = VirtualScreen.WherePossible();
        screen?.MoveMouse(default);
        using var run = new GameRun(folder);
        var visitor = new Visitor(run.Window);
        visitor.AwaitHub();
        yield return ("firstMenuFrameMs", visitor.Frames.Below(1));
        visitor.WalkThroughMenu();
        yield return ("longestMenuFrameMs", visitor.Frames.Below(1));

        double busy = 0;
        screen?.LookAwayDuring(() => busy = ShareOfOneCore(visitor));
        if (screen != null)
            yield return ("hubCpuPercent", busy * 100);

        visitor.RaceUntil(10);
        yield return ("residentMegabytes", Environment.WorkingSet >> 20);
        visitor.RaceUntil(40);
        yield return ("residentMegabytesAfterForty", Environment.WorkingSet >> 20);
        yield return ("mostResidentMegabytes", Process.GetCurrentProcess().PeakWorkingSet64 >> 20);
    }

    static double ShareOfOneCore(Visitor visitor)
    {
        visitor.Wait(1);
        if (Host.HasFocus)
            throw new InvalidOperationException("The window has kept the focus.");
        var used = Environment.CpuUsage.TotalTime;
        long start = Stopwatch.GetTimestamp();
        visitor.Wait(SecondsAway);
        return (Environment.CpuUsage.TotalTime - used) / Stopwatch.GetElapsedTime(start);
    }
}
