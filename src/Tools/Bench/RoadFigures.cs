namespace Tools;

/// <summary>What the trophy road and the waiting rewards cost.</summary>
static class RoadFigures
{
    const float FrameLength = 1 / 60f, ScrollSpeed = 900;

    /// <summary>Bytes a frame on the hub, where the missions' day is watched and no text changes.</summary>
    public static double IdleBytes()
    {
        const int frames = 3000;
        using var session = PlayedMenu.Open(new());
        Host.Advance(frames * FrameLength); // until everything is compiled for good
        var bytes = new long[frames];
        for (int i = 0; i < frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Host.Frame(FrameLength);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return bytes.Order().ElementAt(frames * 9 / 10); // now and then the clock is stored
    }

    public static IEnumerable<(string, double)> Measure(Window window)
    {
        using var session = PlayedMenu.Open(new());
        using var scrap = SKSurface.Create(new SKImageInfo(1, 1));
        foreach (var car in GameData.AllAvailableCars) // the start, which is left out here, photographs them
            car.carSkins[0].skinSprite?.Draw(scrap.Canvas, new(0, 0, 8, 8));
        FrameTimes.Of(90, () => window.Frame(FrameLength));
        var opening = new FrameTimes();
        opening.Time(() =>
        {
            MenuController.Instance.OnPressedProgressPopup();
            window.Frame(FrameLength);
        });
        for (int i = 0; i < 150; i++)
            opening.Time(() => window.Frame(FrameLength));
        yield return ("roadOpenMs", opening.Below(1));

        var scroll = MenuController.Instance.progressPopup.Below<ScrollView>()!;
        yield return ("roadFramesPerSecond", FrameTimes.Of(300, () =>
        {
            scroll.Position -= ScrollSpeed * FrameLength;
            window.Frame(FrameLength);
        }).PerSecond);
    }
}
