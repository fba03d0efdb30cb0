namespace Tools;

/// <summary>How some races moved. Its properties are the fields of <c>--json</c>.</summary>
sealed class MotionFigures(int races, List<Sighting> seen)
{
    const int RacesForEachTippedCar = 20, MostFilmsOfAKind = 10;
    const float SwipesThatEndInLane = 0.9f;

    public int Races => races;
    /// <summary>Seconds, of any car.</summary>
    public double LongestOnRoof => Largest(Sighting.Kind.OnRoof);
    public int TippedOverAlone => Faults(Sighting.Kind.TippedOverAlone);
    public int ThroughWall => Faults(Sighting.Kind.ThroughWall);
    public int Swipes => Of(Sighting.Kind.Swipe).Count();
    public int SwipesInLane => Swipes - Faults(Sighting.Kind.Swipe);
    /// <summary>Degrees a second.</summary>
    public double FastestCameraTurn => Largest(Sighting.Kind.CameraTurn);
    public int LeftRoadAlone => Faults(Sighting.Kind.LeftRoadAlone);
    public SortedDictionary<string, int> LeftRoadAloneByTrack => new(Of(Sighting.Kind.LeftRoadAlone).Where(IsFault)
        .GroupBy(one => one.Track).ToDictionary(track => track.Key, track => track.Count()));

    /// <summary>The limits that these races break.</summary>
    public List<string> Broken => [.. new Dictionary<string, bool>
    {
        ["A car lay on its roof for too long."] = Faults(Sighting.Kind.OnRoof) > 0,
        ["Too many cars tipped over by themselves."] = TippedOverAlone > (Races + RacesForEachTippedCar - 1) / RacesForEachTippedCar,
        ["A car got through a wall."] = ThroughWall > 0,
        ["Too many swipes end beside their lane."] = SwipesInLane < SwipesThatEndInLane * Swipes,
        ["The camera whirls round."] = Faults(Sighting.Kind.CameraTurn) > 0,
    }.Where(limit => limit.Value).Select(limit => limit.Key)];

    /// <summary>The worst of each kind.</summary>
    public List<string> Films => [.. seen.Where(IsFault).GroupBy(one => one.What).OrderBy(kind => kind.Key)
        .SelectMany(kind => kind.OrderByDescending(one => one.Size).Take(MostFilmsOfAKind))
        .Select(one => $"{one.What} {one.Size}: {one.Film}")];

    static bool IsFault(Sighting one) => one.What switch
    {
        Sighting.Kind.OnRoof => one.Size > 2.5,
        Sighting.Kind.LeftRoadAlone or Sighting.Kind.Swipe => one.Size > 1.5,
        Sighting.Kind.CameraTurn => one.Size > 300, // it may follow a car that a mine spins round
        _ => true,
    };

    IEnumerable<Sighting> Of(Sighting.Kind what) => seen.Where(one => one.What == what);
    int Faults(Sighting.Kind what) => Of(what).Count(IsFault);
    double Largest(Sighting.Kind what) => Of(what).Max(one => (double?)one.Size) ?? 0;

    public string Describe() => string.Join('\n', [
        $"Races: {Races}",
        $"Longest time on the roof: {LongestOnRoof} s",
        $"Cars that tipped over by themselves: {TippedOverAlone}",
        $"Cars that got through a wall: {ThroughWall}",
        $"Swipes that ended in their lane: {SwipesInLane} of {Swipes}",
        $"Fastest turn of the camera: {FastestCameraTurn} degrees a second",
        $"Times that a car left the road by itself: {LeftRoadAlone}",
        .. LeftRoadAloneByTrack.Select(track => $"  on {track.Key}: {track.Value}"),
        .. Films, .. Broken]);
}
