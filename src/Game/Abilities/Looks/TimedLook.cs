namespace Kerbstorm;

/// <summary>A look that follows from the time since it was shown, so that it costs nothing while nobody watches.</summary>
public abstract class TimedLook : Soft
{
    double shown;

    protected float Age => (float)(Time.Now - shown);

    protected override void OnShown() => shown = Time.Now;
}
