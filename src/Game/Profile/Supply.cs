namespace Kerbstorm;

/// <summary>What a player can run out of on the way to the next race.</summary>
public enum Supply
{
    PerfectLaunches,
    InstantBoosters,
}
