namespace Kerbstorm;

/// <summary>Waits for a condition, but only so long in game time.</summary>
public class WaitForDone(float timeout, Func<bool> predicate)
{
    readonly Func<bool> m_Predicate = predicate;
    float m_Timout = timeout;

    protected virtual float Passed => Time.Delta;

    public bool WaitForDoneProcess() => (m_Timout -= Passed) <= 0 || m_Predicate();

    public static implicit operator Wait(WaitForDone wait) => Wait.Until(wait.WaitForDoneProcess);
}
