using System.Diagnostics;
using Desktop;

namespace Tools;

/// <summary>
/// The start of the game itself, timed from outside. Each figure is the middle one of three starts. On the way to the
/// hub, 3.7 seconds are waits of the <see cref="SyncController"/>, 1.5 of them for the tournament that this player is in.
/// </summary>
static class StartFigures
{
    const int Starts = 3;

    public static IEnumerable<(string, double)> Measure(string played)
    {
        using var screen = VirtualScreen.WherePossible();
        yield return ("firstFrameMs", Middle(FirstStart));
        yield return ("startToHubMs", Middle(() => TimeUntil(GameRun.HubLine, played)));
    }

    static double Middle(Func<double> start) => Enumerable.Range(0, Starts).Select(_ => start()).Order().ElementAt(Starts / 2);

    static double FirstStart()
    {
        using var folder = new DataFolder();
        return TimeUntil(GameRun.FirstFrameLine, folder.Path);
    }

    static double TimeUntil(string line, string folder)
    {
        string[] words = [typeof(GameRun).Assembly.Location, "--developer", "--data", folder];
        long startedAt = Stopwatch.GetTimestamp();
        using var game = Process.Start(new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true })!;
        while ((game.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The game did not start.")) != line)
        { }
        double time = Stopwatch.GetElapsedTime(startedAt).TotalMilliseconds;
        game.Kill();
        game.WaitForExit();
        return time;
    }
}
