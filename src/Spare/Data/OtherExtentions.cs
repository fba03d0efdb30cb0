namespace Kerbstorm;

public static class OtherExtentions
{
    /// <summary>Shows or hides the object that carries the component.</summary>
    public static void SetActive(this Component component, bool active) => component.Object.Active = active;

    /// <summary>Race clock: minutes, seconds, hundredths.</summary>
    public static string ToStringTime(this float seconds)
    {
        seconds = Math.Abs(seconds);
        int whole = (int)seconds;
        return $"{whole / 60:00}:{whole % 60:00}:{(int)((seconds - whole) * 100):00}";
    }
}
