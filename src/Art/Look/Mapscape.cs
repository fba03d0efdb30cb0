using static Kerbstorm.Props;

namespace Kerbstorm;

/// <summary>How the land of one track looks on its map: its colours, its landmark, and what stands beside the road.</summary>
sealed record Mapscape(TrackTheme Theme, uint Ground, uint Deep, Prop Centrepiece)
{
    static readonly Dictionary<TrackPlan, Mapscape> made = [];

    readonly Dictionary<Roadside, Thing[]> beside = [];

    /// <param name="Size">Against the usual one.</param>
    /// <param name="Room">The share of it that nothing else may cover: the trees of a wood hide each other.</param>
    public sealed record Thing(Prop Prop, float Size = 1, float Room = .6f)
    {
        public static implicit operator Thing(Prop prop) => new(prop);
    }

    /// <summary>In which the land falls away from the road.</summary>
    public int Steps { get; init; }
    /// <summary>Lies about on the ground.</summary>
    public Prop? Flat { get; init; }

    public uint Shore { get; init; } = 0xF0D9A0;
    public uint Shallow { get; init; } = 0x5FE0DC;
    public uint Water { get; init; } = 0x1C8FD6;
    public Thing[] Afloat { get; init; } = [];
    /// <summary>Its landmark may stand in the water.</summary>
    public bool IsPier { get; init; }

    bool IsNight => Theme.Light.LampsOn;

    /// <summary>Made when its map is first shown.</summary>
    public static Mapscape Of(TrackPlan plan) =>
        made.TryGetValue(plan, out var known) ? known : made[plan] = Make(plan.Landmark.Kind, plan.Theme);

    static Mapscape Make(Landmark landmark, TrackTheme theme) => landmark switch
    {
        Landmark.Crane => new(theme, 0x93D24C, 0x4FAE4E, Crane())
        {
            IsPier = true,
            Afloat = [new(Ferry(0x1F56C9, 0xE8352E), 1.5f), Sailboat(0xFFB347), Ripples(), Sailboat(0xFF7FA8), Ripples()],
        },
        Landmark.Warehouses => new(theme, 0x7686BE, 0x4E5E9C, WarehouseRow())
        {
            Shore = 0x4A5888,
            Shallow = 0x4FA6C8,
            Water = 0x23688F,
            Afloat = [new(Ferry(0xC8442E, 0xF2A02E), 1.5f), new(Crane(), 1.5f), Ripples()],
        },
        Landmark.FireTower => new(theme, 0x86C04A, 0x3F8A4C, WatchTower()) { Steps = 2 },
        Landmark.Excavator => new(theme, 0xF2B061, 0xB8592F, Excavator()) { Steps = 4 },
        Landmark.LanternArch => new(theme, 0x7446CC, 0x3A2190, LanternArch())
        {
            Shore = 0xB08CF0,
            Shallow = 0x3FA0F0,
            Water = 0x2A62D0,
            Afloat = [Ripples()],
        },
        Landmark.Ship => new(theme, 0xFFD273, 0xEFA044, Ship()) { Flat = Dune() },
        Landmark.WaterWheel => new(theme, 0xDCC452, 0x9A7A38, Mill()) { Steps = 3 },
        Landmark.CableCar => new(theme, 0xF4F9FF, 0x9CC4EA, CableCar()) { Steps = 2 },
        Landmark.SignalMast => new(theme, 0xE98A78, 0x9A5A9C, Mast(0xB0452F, 0xF0433E)) { Flat = SaltPan() },
        Landmark.StormBell => new(theme, 0x5C4AA8, 0x2A2068, Bell())
        {
            Steps = 3,
            Shore = 0xB8A8FF,
            Shallow = 0x3FB0E8,
            Water = 0x2456B0,
            Afloat = [Ripples()],
        },
        _ => new(theme, 0xDCD465, 0xA8B04E, Airfield()),
    };

    public Thing[] Beside(Roadside kind) => beside.TryGetValue(kind, out var known) ? known : beside[kind] = [.. Grown(kind)];

    IEnumerable<Thing> Grown(Roadside kind) => kind switch
    {
        Roadside.Forest => [.. Wood(Pine(0x14624A, 0x3FA05A), Pine(0x1B7850, 0x7CC65A), Pine(0x14624A, 0x3FA05A), Pine(0x1B7850, 0x7CC65A)), .. Trees().Take(1)],
        Roadside.Snowfield => Wood(Pine(0x2F6F8F, 0xFFFFFF), Pine(0x2C6B57, 0xFFFFFF)),
        Roadside.Town => Built(House, 1.1f, .5f),
        Roadside.Warehouses => [.. Built(Warehouse, 1.5f, .75f), .. Freight()],
        Roadside.Harbour => [.. Freight(), new(Crane(), 1.6f)],
        Roadside.Market when IsNight => [Stall(0xFF5A0A), Lantern(0xFF8A2A), Stall(0xFF3A86), Lantern(0xFF5BB5), Stall(0x2FA0E8)],
        Roadside.Market => [Stall(0xFFC21A), Stall(0x1FB6C9), Tent(0xE8352E)],
        Roadside.Cliffs when IsNight =>
            [new(Peak(0x7A5CD0, 0xD0B8FF), 1.7f, .5f), Rock(0x8A70D8), new(StormCloud(), 1.3f, 1), new(Peak(0x6A4CC0, 0xB89CFF), 1.3f, .5f)],
        Roadside.Cliffs when Theme.Desert => [new(Mesa(), 1.5f), Rock(0xE08848), Rock(0xC4683F)],
        Roadside.Cliffs => [new(Peak(0x6F9BD8, 0xFFFFFF), 1.7f, .5f), Rock(0x8FB4E0), new(Peak(0x6F9BD8, 0xFFFFFF), 1.3f, .5f)],
        Roadside.Pit when IsNight => [Rock(0x8A70D8), Lantern(0xFFB21A), Rock(0x7A5CD0)],
        Roadside.Pit => [Rock(0xCB7440), Truck(), Rock(0xCB7440)],
        Roadside.Dunes => [Cactus(), Tent(0xE8472E), Cactus(), Rock(0xD9783C), Tent(0x2F62C8), new(Mesa(), 1.3f)],
        Roadside.Salt => [new(Windmill(0xD9573F), 1.5f, 1), new(SaltHeap(), 1, 1), new(Windmill(0x2FA0B8), 1.5f, 1)],
        Roadside.Airfield => [new(Plane(0xE8352E), 1.2f, 2), new(Plane(0x2F6FD6), 1.2f, 2), .. Trees()],
        _ => Trees(),
    };

    IEnumerable<Thing> Trees() => Wood([.. Theme.Leaves.Take(4).Select(leaf => Tree(leaf, Theme.LeafTop))]);

    static IEnumerable<Thing> Wood(params Prop[] trees) => trees.Select(tree => new Thing(tree, .9f, .36f));

    IEnumerable<Thing> Built(Func<uint, uint, Prop> build, float size, float room) =>
        Theme.Walls.Take(4).Select((wall, i) => new Thing(build(wall, Theme.Roofs[i % Theme.Roofs.Length]), size, room));

    static Thing Ripples() => new(Wave(), .7f);

    static Thing[] Freight() => [Containers(0xF2A02E, 0x2FA0B0, 0xE8472E), Containers(0x3F6FC8, 0xE8472E, 0xF2D24A)];
}
