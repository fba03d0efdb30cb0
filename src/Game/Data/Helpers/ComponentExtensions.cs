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

    /// <summary>Calls back in every later frame, until it is stopped.</summary>
    public static Sequence MakeForStateRoutine(this Living living, Action? callback)
    {
        return living.Run(Repeat());

        IEnumerator<Wait> Repeat()
        {
            while (true) { yield return Wait.Frame; callback.SafeInvoke(); }
        }
    }
}
