namespace Kerbstorm;

/// <summary>Brings something in an upright list to the middle: each frame goes a quarter of the way that is left.</summary>
public static class ScrollToCenterHelper
{
    public const float ScrollTimeStep = .25f, MaxScrollTimeSec = 2;

    /// <summary>As a share of the whole way.</summary>
    const float NearEnough = .0005f;

    static ScrollToCenterHelper() => Statics.EmptiedBy(() => running = null);

    static Sequence? running;

    /// <summary>Ends the scrolling of the call before.</summary>
    public static void ScrollToCenter(ScrollView view, Element target, Living runner)
    {
        running?.Stop();
        float goal = view.Position + target.Place.Y - view.Place.Y;
        running = runner.Run(Approach(view, Math.Clamp(goal, 0, view.End)));
    }

    static IEnumerator<Wait> Approach(ScrollView view, float goal)
    {
        double end = Time.Now + MaxScrollTimeSec;
        while (Time.Now < end && Math.Abs(goal - view.Position) > view.End * NearEnough)
        {
            yield return Wait.Frame;
            view.Position = float.Lerp(view.Position, goal, ScrollTimeStep);
        }
        view.Position = goal;
    }
}
