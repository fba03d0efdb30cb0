namespace Tools;

/// <summary>How some races moved. Its properties are the fields of <c>--json</c>.</summary>
sealed class MotionFigures(int races, List<Sighting> seen)
{
    const float LongestOnRoofAllowed = 2.5f, LaneWidth = 1.5f, SwipesThatEndInLane = 0.9f, RacesPerTippedCar = 20, FastestTurnAllowed = 400, LongOffRoad = 1.5f;

    public int Races => races;
    public float LongestOnRoof => Largest(Sighting.Kind.OnRoof);
    public int TippedOverAlone => Of(Sighting.Kind.TippedOverAlone).Count;
    public int ThroughWall => Of(Sighting.Kind.ThroughWall).Count;
    public int Swipes => Of(Sighting.Kind.Swipe).Count;
    public int SwipesInLane => Of(Sighting.Kind.Swipe).Count(swipe => swipe.Size <= LaneWidth);
    public float FastestCameraTurn => Largest(Sighting.Kind.CameraTurn);
    public int LeftRoadAlone => Off.Count;
    public SortedDictionary<string, int> LeftRoadAloneByTrack =>
        new(Off.GroupBy(sight => sight.Track).ToDictionary(track => track.Key, track => track.Count()));

    public List<string> ToFilm => [.. seen.Where(IsWorthAFilm).OrderBy(sight => sight.What).ThenByDescending(sight => sight.Size)
        .Select(sight => $"{sight.What} {sight.Size}: {sight.Film}")];

    public bool IsWrong => LongestOnRoof > LongestOnRoofAllowed || ThroughWall > 0 || TippedOverAlone * RacesPerTippedCar > Races
        || SwipesInLane < SwipesThatEndInLane * Swipes || FastestCameraTurn > FastestTurnAllowed;

    static bool IsWorthAFilm(Sighting sight) => sight.What switch
    {
        Sighting.Kind.OnRoof => sight.Size > LongestOnRoofAllowed,
        Sighting.Kind.LeftRoadAlone => sight.Size > LongOffRoad,
        Sighting.Kind.Swipe => sight.Size > LaneWidth,
        Sighting.Kind.CameraTurn => sight.Size > FastestTurnAllowed,
        _ => true,
    };

    List<Sighting> Off => Of(Sighting.Kind.LeftRoadAlone).FindAll(sight => sight.Size > LongOffRoad);
    List<Sighting> Of(Sighting.Kind kind) => seen.FindAll(sight => sight.What == kind);
    float Largest(Sighting.Kind kind) => Of(kind).Max(sight => (float?)sight.Size) ?? 0;
}
