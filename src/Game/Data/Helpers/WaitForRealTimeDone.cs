namespace Kerbstorm;

/// <summary>Waits for a condition, but only so long in real time.</summary>
public sealed class WaitForRealTimeDone(float timeout, Func<bool> predicate)
{
    readonly Func<bool> m_Predicate = predicate;
    float m_Timout = timeout;

    public bool WaitForDoneProcess() => (m_Timout -= Time.RealDelta) <= 0 || m_Predicate();

    public static implicit operator Wait(WaitForRealTimeDone wait) => Wait.Until(wait.WaitForDoneProcess);
}
