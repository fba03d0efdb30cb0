namespace Kerbstorm;

/// <summary>How often one booster was fired.</summary>
public sealed class TrackedBoooster(string boosterId)
{
    public readonly string boosterId = boosterId;
    public int usedCount;

    public void IncrementBoosterUsage() => usedCount++;
}
