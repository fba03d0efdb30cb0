namespace Kerbstorm;

/// <summary>A message that slides in, stays for a moment and goes.</summary>
public class SlideInfoText : Element
{
    const float SlideSeconds = 0.5f, StaySeconds = 2;

    public readonly Label info = new() { Active = false, Style = Style.Strong };
    /// <summary>Where the label enters and where it stops, from the middle.</summary>
    public Vector2 borPoint = new(0, 80), targetPosition;

    Tween? closing;

    public SlideInfoText() => Add(info);

    public void SetAnimation(string message)
    {
        closing?.Stop();
        Tween.StopAll(info);
        info.Text = message;
        info.Offset = borPoint;
        info.Active = true;
        info.SlideTo(targetPosition, SlideSeconds).OnDone(() => closing = After(StaySeconds, Close));
    }

    public void Close() => info.Active = false;
}
