namespace Kerbstorm;

public static class ComponentExtensions
{
    /// <summary>Calls back after that much game time.</summary>
    public static void MakeWaitRoutine(this Living living, float seconds, Action? callback) => living.Run(_MakeWaitRoutine(living, seconds, callback));
    public static void MakeWaitCoroutine(this Living living, float seconds, Action? callback) => living.MakeWaitRoutine(seconds, callback);

    /// <summary>The same routine, not yet running.</summary>
    public static IEnumerator<Wait> _MakeWaitRoutine(this Living living, float seconds, Action? callback)
    {
        yield return seconds;
        callback.SafeInvoke();
    }

    /// <summary>Runs a routine in place of the one that is held, so that a repeated effect begins anew.</summary>
    public static void Restart(this Living owner, ref Sequence? held, IEnumerator<Wait> steps)
    {
        var before = held;
        before?.Stop();
        var begun = owner.Run(steps);
        if (held == before)
            held = begun;
        else
            begun.Stop(); // its first stretch has set off a still newer one, as when two perks answer each other
    }

    /// <summary>Calls back in every later frame, until it is stopped.</summary>
    public static Sequence MakeForStateRoutine(this Living living, Action? callback)
    {
        return living.Run(Repeat());

        IEnumerator<Wait> Repeat()
        {
            while (true)
            {
                yield return Wait.Frame;
                callback.SafeInvoke();
            }
        }
    }
}
