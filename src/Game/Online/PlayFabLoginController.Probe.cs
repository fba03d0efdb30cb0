namespace Kerbstorm;

/// <summary>Whether the service can be reached.</summary>
public sealed partial class PlayFabLoginController
{
    const float SecondsBetweenProbes = 5, LongestProbe = 5;

    Sequence? probing;

    /// <summary>What the last of the repeated probes found.</summary>
    public static bool INTERNET { get; private set; }

    /// <summary>After each of the repeated probes.</summary>
    public static event Action<bool>? HandleInternetConnectionStatus;

    /// <summary>Without asking.</summary>
    public static bool InternetConnectivity() => Client is { Offline: false };

    public static void CheckInternetConnection(Action<bool> state) => Instance.Run(Probe(LongestProbe, state));

    /// <summary>There is one such loop, however often the player signs in.</summary>
    public static void CheckInterStateLoop() => Instance.probing ??= Instance.Run(ProbeForEver());

    /// <summary>A service that is merely slow counts as reachable.</summary>
    internal static IEnumerator<Wait> Probe(float atMost, Action<bool> state)
    {
        bool? reached = null;
        Connection.Ping(() => reached = true, _ => reached = false);
        yield return Wait.Until(() => reached != null, atMost);
        state(reached ?? true);
    }

    static IEnumerator<Wait> ProbeForEver()
    {
        while (true)
        {
            yield return SecondsBetweenProbes;
            yield return Instance.Run(Probe(LongestProbe, reached =>
            {
                INTERNET = reached;
                HandleInternetConnectionStatus?.Invoke(reached);
            }));
        }
    }
}
