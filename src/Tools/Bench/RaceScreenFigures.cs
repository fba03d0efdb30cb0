namespace Tools;

/// <summary>What a frame of a six-car race costs the processor, and the share that its interface has in that.</summary>
static class RaceScreenFigures
{
    const int Frames = 1800;
    const float FrameLength = 1 / 60f;

    public static IEnumerable<(string, double)> Measure()
    {
        Play(screen: true); // until everything is compiled for good
        var (without, with) = (Play(screen: false), Play(screen: true));
        yield return ("raceFrameMs", with.Work);
        yield return ("raceScreenWorkMs", with.Work - without.Work);
        yield return ("raceScreenDrawMs", with.Drawing);
        yield return ("raceFramesWithoutGarbage", with.CleanShare);
    }

    /// <returns>Milliseconds without the drawing, and of drawing the interface on the processor; the share of frames that allocate nothing.</returns>
    static (double Work, double Drawing, double CleanShare) Play(bool screen)
    {
        using var session = Session.Open(null);
        Dice.Seed(1);
        Host.Start();
        Canvas.Resize(540, 960);
        new QuickRace { Layout = 1, Screen = screen }.Run(secondsAfterStart: 12);
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        FrameTimes work = new(), drawing = new();
        Action frame = () => Host.Frame(FrameLength), draw = () => Canvas.Draw(surface.Canvas);
        int clean = 0;
        for (int i = 0; i < Frames; i++)
        {
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            work.Time(frame);
            drawing.Time(draw);
            if (GC.GetAllocatedBytesForCurrentThread() == bytes) clean++;
        }
        return (work.Mean, drawing.Mean, clean / (double)Frames);
    }
}
