namespace Tools;

/// <summary>What a frame of a six-car race with its interface costs the processor.</summary>
static class RaceScreenFigures
{
    const int Frames = 1800;
    const float FrameLength = 1 / 60f;

    public static IEnumerable<(string, double)> Measure()
    {
        Play(); // until everything is compiled for good
        var (work, drawing, cleanShare) = Play();
        return [("raceFrameMs", work), ("raceScreenDrawMs", drawing), ("raceFramesWithoutGarbage", cleanShare)];
    }

    /// <returns>Milliseconds of all but the drawing, and of drawing the interface on the processor; the share of frames that allocate nothing.</returns>
    static (double Work, double Drawing, double CleanShare) Play()
    {
        using var session = Session.Open(null);
        Dice.Seed(1);
        Host.Start();
        Canvas.Resize(540, 960);
        new QuickRace { Layout = 1, Screen = true }.Run(secondsAfterStart: 12);
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        FrameTimes work = new(), drawing = new();
        Action frame = () => Host.Frame(FrameLength), draw = () => Canvas.Draw(surface.Canvas);
        int clean = 0;
        for (int i = 0; i < Frames; i++)
        {
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            work.Time(frame);
            drawing.Time(draw);
            if (GC.GetAllocatedBytesForCurrentThread() == bytes)
                clean++;
        }
        return (work.Mean, drawing.Mean, clean / (double)Frames);
    }
}
