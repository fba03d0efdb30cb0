using System.Diagnostics;
using System.Text.Json;

namespace Tools;

/// <summary>The figures worth keeping an eye on.</summary>
static class BenchCommand
{
    public const string Usage = "bench [--json]   what things cost";

    public static int Run(Arguments arguments)
    {
        var figures = new Dictionary<string, double>
        {
            ["loadBalanceMs"] = ProfileFigures.LoadBalance(),
            ["garageLookMs"] = ProfileFigures.GarageLook(),
            ["trophyStepMs"] = ProfileFigures.TrophyStep(),
            ["menuFramesPerSecond"] = MenuFrames(moving: 30).PerSecond,
            ["idleFrameBytes"] = MenuFrames(moving: 0).Bytes,
            ["rewardsIdleBytes"] = RoadFigures.IdleBytes(),
            ["screenDrawMs"] = ScreenDraw(),
        };
        foreach (var (name, value) in RaceScreenFigures.Measure().Concat(WindowFigures.Measure()).Concat(GarageFigures.Measure())
            .Concat(SetupFigures.Measure()))
            figures[name] = value;
        if (arguments.Has("json"))
            Console.WriteLine(JsonSerializer.Serialize(figures));
        else
            foreach (var (name, value) in figures)
                Console.WriteLine($"{name,-28} {value,12:0.##}");
        return 0;
    }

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
