namespace Kerbstorm;

/// <summary>The power bar of the perfect launch.</summary>
public class DepartureTimerBar : Element
{
    public static bool IsPerfectLaunchShowed
    {
        get => Preferences.Int("ShowedPerfectLaunchToolTip") == 1;
        set => Preferences.Set("ShowedPerfectLaunchToolTip", value ? 1 : 0);
    }

    public Element? perfectLaunchImage;

    public void SetPerfectLaunchText(string text, bool animate) { }
    public void PerfectLaunchFill() { }
    public void StartWithPerfectLaunch() { }
}
