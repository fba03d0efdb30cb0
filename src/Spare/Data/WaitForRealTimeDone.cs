namespace Kerbstorm;

/// <summary>Waits for a condition, but only so long in real time.</summary>
public sealed class WaitForRealTimeDone(float timeout, Func<bool> predicate) : WaitForDone(timeout, predicate)
{
    protected override float Passed => Time.RealDelta;
}
