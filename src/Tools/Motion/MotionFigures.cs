namespace Tools;

/// <summary>How some races moved. Its properties are the fields of <c>--json</c>.</summary>
sealed class MotionFigures(int races, List<Sighting> seen)
{
    const float LongestAllowedOnRoof = 2.5f, FastestAllowedTurn = 400, LaneWidth = 1.5f, LongOffRoad = 1.5f;
    const int MostFilmsOfAKind = 10;

    public int Races => races;
    /// <summary>Seconds, of any car.</summary>
    public float LongestOnRoof => Most(Sighting.Kind.OnRoof);
    public int TippedOverAlone => Count(Sighting.Kind.TippedOverAlone);
    public int ThroughWall => Count(Sighting.Kind.ThroughWall);
    public int Swipes => seen.Count(one => one.What == Sighting.Kind.Swipe);
    public int SwipesInLane => Swipes - Count(Sighting.Kind.Swipe);
    /// <summary>Degrees a second.</summary>
    public float FastestCameraTurn => Most(Sighting.Kind.CameraTurn);
    public SortedDictionary<string, int> LeftRoadAlone => new(seen.Where(one => one.What == Sighting.Kind.LeftRoadAlone && IsFault(one))
        .GroupBy(one => one.Track).ToDictionary(track => track.Key, track => track.Count()));
    /// <summary>The worst of each kind.</summary>
    public List<string> Films => [.. seen.Where(IsFault).GroupBy(one => one.What).OrderBy(kind => kind.Key)
        .SelectMany(kind => kind.OrderByDescending(one => one.Size).Take(MostFilmsOfAKind)).Select(one => $"{one.What} {one.Size}: {one.Film}")];

    public bool IsWrong => LongestOnRoof > LongestAllowedOnRoof || ThroughWall > 0 || TippedOverAlone * 20 > Races
        || SwipesInLane < 0.9f * Swipes || FastestCameraTurn > FastestAllowedTurn;

    static bool IsFault(Sighting one) => one.Size > one.What switch
    {
        Sighting.Kind.OnRoof => LongestAllowedOnRoof,
        Sighting.Kind.LeftRoadAlone => LongOffRoad,
        Sighting.Kind.Swipe => LaneWidth,
        Sighting.Kind.CameraTurn => FastestAllowedTurn,
        _ => 0,
    };

    int Count(Sighting.Kind what) => seen.Count(one => one.What == what && IsFault(one));
    float Most(Sighting.Kind what) => seen.Where(one => one.What == what).Max(one => (float?)one.Size) ?? 0;
}
