using System.Diagnostics;
using System.Text.Json;

namespace Tools;

/// <summary>The figures worth keeping an eye on.</summary>
static class BenchCommand
{
    public const string Usage = "bench [rules] [start] [screens] [sitting] [--json]   what things cost; without a name, all four groups";

    static readonly OrderedDictionary<string, Func<string, IEnumerable<(string, double)>>> groups = new()
    {
        ["rules"] = _ => WithoutWindow(),
        ["start"] = StartFigures.Measure,
        ["screens"] = _ => WindowFigures.Measure().Concat(GarageFigures.Measure()).Concat(SetupFigures.Measure()),
        ["sitting"] = SittingFigures.Measure,
    };

    public static int Run(Arguments arguments)
    {
        if (!arguments.Names.TrueForAll(groups.ContainsKey))
            return Program.Fail(Usage);
        List<string> names = arguments.Names.Count > 0 ? arguments.Names : [.. groups.Keys];
        // Only a process that was started for one group is given a folder.
        var figures = arguments.Given("played") is { } folder
            ? groups[names[0]](folder).ToDictionary()
            : names.SelectMany(InFreshProcess).ToDictionary();
        if (arguments.Has("json"))
            Console.WriteLine(JsonSerializer.Serialize(figures));
        else
            foreach (var (name, value) in figures)
                Console.WriteLine($"{name,-36} {value,12:0.##}");
        return 0;
    }

    /// <summary>So that no group finds compiled, painted or kept what another has left.</summary>
    static Dictionary<string, double> InFreshProcess(string group)
    {
        using var folder = new DataFolder().Played();
        string[] words = [typeof(BenchCommand).Assembly.Location, "bench", group, "--json", "--played", folder.Path];
        using var bench = Process.Start(new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true })!;
        string said = bench.StandardOutput.ReadToEnd().TrimEnd();
        bench.WaitForExit();
        return bench.ExitCode == 0
            ? JsonSerializer.Deserialize<Dictionary<string, double>>(said.Split('\n')[^1])!
            : throw new InvalidOperationException($"The group {group} has failed.");
    }

    static IEnumerable<(string, double)> WithoutWindow() =>
    [
        ("loadBalanceMs", ProfileFigures.LoadBalance()),
        ("garageLookMs", ProfileFigures.GarageLook()),
        ("trophyStepMs", ProfileFigures.TrophyStep()),
        ("menuFramesPerSecond", MenuFrames(moving: 30).PerSecond),
        ("idleFrameBytes", MenuFrames(moving: 0).Bytes),
        ("rewardsIdleBytes", RoadFigures.IdleBytes()),
        ("screenDrawMs", ScreenDraw()),
        .. RaceScreenFigures.Measure(),
    ];

    /// <summary>A menu of 300 elements, without a window.</summary>
    static (double PerSecond, double Bytes) MenuFrames(int moving)
    {
        const int count = 50_000;
        Host.Start();
        Canvas.Resize(540, 960);
        var things = Enumerable.Range(0, 300).Select(Thing).ToArray();
        Scenes.Current.Add(new Element { Children = [.. things] });
        foreach (var thing in things.Take(moving))
            thing.SlideTo(new(100, 50), 1).BackAndForth();
        foreach (var thing in things.Take(moving))
            thing.TurnTo(90, 1).BackAndForth();
        Host.Advance(count / 60f); // until everything is compiled for good
        long bytes = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        Host.Advance(count / 60f);
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        return (count / seconds, (GC.GetAllocatedBytesForCurrentThread() - bytes) / (double)count);
    }

    static Element Thing(int index)
    {
        var corner = new Vector2(index % 15 * 48, index / 15 * 60);
        return index % 2 == 0
            ? new Label(index.ToString()) { Left = corner.X, Top = corner.Y, Size = new(46, 58) }
            : new Image(Icons.Coin) { Left = corner.X, Top = corner.Y, Size = new(46, 58) };
    }

    /// <summary>One redraw of a full screen, filled up to 150 elements, on the processor, in the middle of 200.</summary>
    static double ScreenDraw()
    {
        Host.Start();
        Canvas.Resize(540, 960);
        Gallery.Show("Faces/Standings", Scenes.Current);
        for (int count = Scenes.FindAll<Element>().Count; count < 150; count++)
            Scenes.Current.Add(Thing(count));
        Host.Advance(1);
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        return FrameTimes.Of(200, () => Canvas.Draw(surface.Canvas)).Below(.5);
    }
}
