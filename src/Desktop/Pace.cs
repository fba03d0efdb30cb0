using System.Diagnostics;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// How long a frame counts, and whether it is worth a picture. While the player is elsewhere the game goes on in real
/// time, but is drawn only a few times a second, and not at all when the window is put away.
/// </summary>
sealed class Pace
{
    const int MillisecondsOfRest = 40; // a frame; well below the longest that the game counts in full
    const double SecondsBetweenPictures = .25, SecondsAfterMouse = 2;

    readonly Stopwatch clock = Stopwatch.StartNew();
    double frameAt, pictureAt, mouseAt;

    /// <summary>Since the frame before.</summary>
    public float Seconds { get; private set; }

    /// <summary>A window without the focus still answers the mouse that moves over it.</summary>
    public bool IsWatched => !Raylib.IsWindowMinimized() && (Host.HasFocus || frameAt - mouseAt < SecondsAfterMouse);

    public void BeginFrame()
    {
        double now = clock.Elapsed.TotalSeconds;
        Seconds = (float)(now - frameAt);
        frameAt = now;
        if (Pointer.Movement != default || Pointer.Wheel != 0)
            mouseAt = now;
    }

    public bool TakesPicture()
    {
        if (!IsWatched && (Raylib.IsWindowMinimized() || frameAt - pictureAt < SecondsBetweenPictures))
            return false;
        pictureAt = frameAt;
        return true;
    }

    /// <summary>In place of the wait for the screen.</summary>
    public static void Rest()
    {
        Thread.Sleep(MillisecondsOfRest);
        Raylib.PollInputEvents();
    }
}
