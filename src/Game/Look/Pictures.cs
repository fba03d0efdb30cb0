namespace Kerbstorm;

/// <summary>The pictures that tables and screens ask for by path. All are painted by code, each when it is first needed.</summary>
public static class Pictures
{
    static readonly (string Id, Icon Icon)[] boosters =
    [
        ("turbo_1", Icons.Turbo), ("sleep_1", Icons.SleepWave), ("slick_1", Icons.Oil), ("shockwave_1", Icons.Shockwave), ("shockmine_1", Icons.Mine),
        ("sabotage_01", Icons.Sabotage), ("missile_01", Icons.Missile), ("beam_01", Icons.Beam), ("shield_01", Icons.Shield),
    ];

    internal static void Define()
    {
        foreach (var (id, icon) in boosters) Add($"Sprites/Abilities/{id}", () => icon);
        foreach (var code in Flags.Codes) Add($"NewFlags/{code}", () => Flags.Of(code));
    }

    /// <summary>Each path gets a picture of its own, because a picture knows its path.</summary>
    static void Add(string path, Func<Picture> make) => Assets.Add(path, () => new Painting(make().Draw));
}
