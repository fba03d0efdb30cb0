namespace Kerbstorm;

/// <summary>
/// What has run out and the player knows of. Nothing tells it again until there has been some in between, or until the next start.
/// </summary>
public static class KnownShortages
{
    static readonly HashSet<Supply> known = [];

    static KnownShortages() => Statics.EmptiedBy(known.Clear);

    public static bool Includes(Supply supply) => known.Contains(supply);

    public static void Add(Supply supply) => known.Add(supply);

    /// <summary>For whoever keeps the supply, at every change.</summary>
    /// <param name="left">As many as there are now.</param>
    public static void Follow(Supply supply, int left)
    {
        if (left > 0)
            known.Remove(supply);
    }
}
