namespace Kerbstorm;

/// <summary>
/// The air of a track: gulls over its harbour, crickets in its fields. Each sound comes from the nearest place beside the
/// road that has it.
/// </summary>
public sealed class TrackAir : Actor
{
    // In metres.
    const float Apart = 40, Aside = 26, Above = 4, Reach = 22, ReachOfBell = 90;
    const float Quiet = 0.6f;

    readonly List<(Actor Source, Vector3[] Places)> sounds = [];

    public TrackAir(TrackPlan plan, RoadPath road) : base("Air")
    {
        var roadside = Enumerable.Range(0, (int)(road.Length / Apart)).Select(i => road.At(i * Apart).At(Aside, Above));
        foreach (var places in roadside.GroupBy(place => SoundOf(plan.RoadsideAt(place))))
            AddSound(places.Key, [.. places], Reach);
        if (plan.Landmark is { Kind: Landmark.StormBell } bell)
            AddSound("storm_bell_loop", [RoadPath.OnMap(bell.East, bell.North)], ReachOfBell);
    }

    protected override void OnFrame()
    {
        if (AudioSource.Listener is not { } ears)
            return;
        foreach (var (source, places) in sounds)
            source.Position = Nearest(places, ears.Position);
    }

    void AddSound(string name, Vector3[] places, float reach)
    {
        var source = Add(new Actor(name) { Position = places[0] });
        source.Attach(new AudioSource
        {
            Clip = SoundBank.Find(name),
            Loop = true,
            PlaysWhenShown = true,
            Volume = Quiet,
            Reach = reach,
            FadeSeconds = 0.8f,
        });
        sounds.Add((source, places));
    }

    static Vector3 Nearest(Vector3[] places, Vector3 ears)
    {
        var nearest = places[0];
        foreach (var place in places)
            if (Vector3.DistanceSquared(place, ears) < Vector3.DistanceSquared(nearest, ears))
                nearest = place;
        return nearest;
    }

    static string SoundOf(Roadside kind) => kind switch
    {
        Roadside.Harbour or Roadside.Warehouses => "gulls_loop",
        Roadside.Market or Roadside.Town => "market_loop",
        Roadside.Meadow or Roadside.Forest or Roadside.Orchard => "crickets_loop",
        _ => "gusts_loop",
    };
}
