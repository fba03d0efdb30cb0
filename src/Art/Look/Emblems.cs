using static Kerbstorm.Icons;

namespace Kerbstorm;

/// <summary>The signs of perks and leagues, on the grid of the icons.</summary>
public static class Emblems
{
    static readonly SKColor Oil = Tone.Hex(0x5A3FB8), Wood = Tone.Hex(0xB9793F);

    /// <summary>By the id of the perk.</summary>
    public static IReadOnlyDictionary<string, Icon> OfPerks { get; } = new Dictionary<string, Icon>
    {
        ["p03"] = new(Bar(12, 53, 40, 8, 3, Slate), S("M18 52L46 45 18 38 46 31 18 24", 6, Steel), P("M32 1L52 21H12Z", Green)),
        ["p07"] = new(P("M32 1C36 14 54 22 54 41A22 21 0 0 1 10 41C10 32 15 27 19 21 22 26 24 28 26 28 26 18 27 9 32 1Z", Orange),
            P("M33 28C36 36 44 39 44 48A12 12 0 0 1 20 48C20 40 30 38 33 28Z", Butter)),
        ["p09"] = new(P("M12 4H36V30L54 38C59 40 61 45 61 50H12Z", Gold), P("M9 48H62V60H52V56H45V60H35V56H28V60H9Z", Slate), Bar(9, 3, 30, 9, 3, Amber)),
        ["p12"] = new(Bar(24, 1, 16, 8, 3, Red), Bar(29, 6, 6, 8, 0, Steel), Dot(32, 37, 25, Steel), Dot(32, 37, 19, White), P("M36 20L22 40H31L28 54 43 33H34Z", Orange)),
        ["p15"] = new(S("M12 12A28 28 0 0 0 12 52M52 12A28 28 0 0 1 52 52", 6, Violet), P("M19 16H46V24L32 40H46V49H18V41L32 25H19Z", White)),
        ["p21"] = new(S("M46 32H51A7 7 0 0 1 51 47H44", 6, Steel), P("M7 25H47V45A16 16 0 0 1 31 61H23A16 16 0 0 1 7 45Z", White), Bar(7, 25, 40, 8, 0, Wood),
            S("M19 18C14 12 23 10 19 4M34 18C29 12 38 10 34 4", 4, Steel)),
        ["p24"] = new(S("M22 24V16A10 10 0 0 1 42 16V24", 7, Steel), P("M14 22H50L61 60H3Z", Slate), Bar(20, 35, 24, 13, 3, White)),
        ["p26"] = new(Dot(32, 32, 28, Red), P("M11 20L29 29 24 37 14 32ZM53 20L35 29 40 37 50 32Z", White), S("M21 49C27 43 37 43 43 49", 5, Ink)),
        ["p29"] = new(P("M4 51C4 42 20 41 32 41S60 42 60 51 44 62 32 62 4 60 4 51Z", Oil), S("M15 51H28", 4, Pink), P("M32 1L54 24H43V37H21V24H10Z", Gold)),
        ["p31"] = new(P("M1 22H12V12L29 32 12 52V42H1Z", Sky), P("M63 22H52V12L35 32 52 52V42H63Z", Orange), S("M32 4V15M32 49V60M22 6L25 13M42 6L39 13", 5, Gold)),
        ["p34"] = new(P("M3 24H15L40 7V57L15 40H3Z", Gold), Bar(3, 24, 12, 16, 0, Red), S("M49 20L59 13M51 32H61M49 44L59 51", 5, White)),
        ["p36"] = new([P("M24 54C24 47 34 46 43 46S63 47 63 54 52 62 43 62 24 60 24 54Z", Oil), S("M41 24C48 28 49 38 47 50", 8, Oil),
            .. Turn(55, .8f, P("M2 14H40L35 56H7Z", Steel), Bar(-1, 10, 44, 8, 3, Slate))]),
        ["p39"] = new(S("M5 24H38A8 8 0 1 0 30 15", 6, White), S("M5 36H51A8 8 0 1 0 45 23", 6, Sky), S("M11 47H36A6 6 0 1 1 31 56", 6, White)),
        ["p41"] = new(P("M2 58C4 30 14 6 38 6 50 6 58 14 58 24 50 16 36 20 36 32 36 44 50 48 62 44V58Z", Blue), S("M13 46C16 28 24 15 38 14", 5, Sky)),
        ["p44"] = new(P("M2 46C2 34 18 33 32 33S62 34 62 46 46 61 32 61 2 58 2 46Z", Oil), S("M13 46C16 51 24 53 31 53", 4, Pink), S("M42 41L51 45", 4, Sky),
            P("M32 1C37 9 42 13 42 19A10 10 0 0 1 22 19C22 13 27 9 32 1Z", Oil)),
        ["p47"] = new(P("M1 32C12 8 52 8 63 32 52 56 12 56 1 32Z", White), Dot(32, 32, 15, Sky), Dot(32, 32, 8, Ink), Dot(28, 28, 3, White)),
    };

    /// <summary>By the id of the league; each stands on a shield in the league's colours.</summary>
    static readonly Dictionary<string, Icon> ofLeagues = new()
    {
        ["trainer"] = new(P("M27 4H37L51 52H13Z", Orange), P("M22 21H42L45 32H19Z", White), Bar(5, 51, 54, 9, 3, Orange)),
        ["harbour"] = new(S("M32 16V56M20 26H44M9 40C12 60 52 60 55 40", 7, White), Dot(32, 11, 9, White), Dot(32, 11, 4, Ink), P("M1 46L8 31 19 42ZM63 46L56 31 45 42Z", White)),
        ["pine"] = new(Bar(27, 48, 10, 14, 0, Wood), P("M32 1L47 21H41L53 36H46L59 52H5L18 36H11L23 21H17Z", Tone.Hex(0xB8F07A))),
        ["quarry"] = new(Turn(35, 1, Bar(28, 8, 8, 56, 3, Wood), P("M1 24C12 2 52 2 63 24 46 16 18 16 1 24Z", Steel))),
        ["lantern"] = new(Bar(22, 2, 20, 9, 2, Gold), Bar(22, 47, 20, 8, 2, Gold), Bar(30, 53, 4, 10, 1, Gold), Bar(7, 9, 50, 40, 19, Red), Bar(22, 9, 20, 40, 10, Butter)),
        ["dunes"] = new(Dot(42, 20, 16, White), P("M1 58V44C14 22 26 26 40 44 48 34 56 36 63 44V58Z", Orange), P("M1 58C20 40 40 46 63 58Z", Butter)),
        ["orchard"] = new(S("M32 18L29 5", 4, Wood), P("M33 13C35 3 45 1 52 3 50 12 41 15 33 13Z", Green), P("M32 18C52 8 62 26 56 44 51 60 40 63 32 59 24 63 13 60 8 44 2 26 12 8 32 18Z", Butter)),
        ["neon"] = Icons.Music,
        ["frost"] = new(S("M32 4V60M8 18L56 46M8 46L56 18", 6, White), S("M24 8L32 15 40 8M24 56L32 49 40 56", 4, White), Dot(32, 32, 9, White), Dot(32, 32, 4, Sky)),
        ["clockwork"] = Icons.Clock,
        ["canyon"] = new(Dot(33, 16, 11, White), P("M1 59L6 16H20L23 34H28L30 59ZM35 59L39 38H43L46 22H59L63 59Z", Butter), Bar(1, 53, 62, 7, 0, Amber)),
        ["salt"] = new(P("M32 3L57 17 32 31 7 17Z", White), P("M7 17L32 31V61L7 47Z", Steel), P("M57 17L32 31V61L57 47Z", Tone.Hex(0x9AA8EC))),
        ["rooftop"] = new(Bar(42, 7, 9, 18, 0, Steel), Bar(11, 32, 42, 28, 0, White), P("M32 4L63 35H1Z", Red), Bar(26, 41, 12, 19, 2, Gold)),
        ["thunder"] = new(Dot(16, 25, 13, Steel), Dot(32, 18, 16, Steel), Dot(48, 25, 13, Steel), Bar(16, 25, 32, 13, 0, Steel), P("M36 24L20 46H30L26 64 46 38H35L42 24Z", Gold)),
        ["kerbstorm"] = new(Dot(32, 6, 5, Steel), Dot(32, 55, 8, Steel), P("M32 7C46 7 50 18 50 30 50 40 54 44 60 51H4C10 44 14 40 14 30 14 18 18 7 32 7Z", White), Bar(11, 38, 42, 5, 0, Red)),
    };

    /// <summary>None for a league without a sign.</summary>
    public static Picture? OfLeague(string leagueId, SKColor frame, SKColor body)
    {
        if (!ofLeagues.TryGetValue(leagueId, out var sign))
            return null;
        var shield = new Icon(P("M32 1L59 9V32C59 48 47 57 32 63 17 57 5 48 5 32V9Z", frame), P("M32 6L54 13V32C54 45 44 53 32 58 20 53 10 45 10 32V13Z", body));
        return new Painting((canvas, area) =>
        {
            float size = Math.Min(area.Width, area.Height) * .9f;
            shield.Draw(canvas, area.MidX, area.MidY, size);
            sign.Draw(canvas, area.MidX, area.MidY - size * .02f, size * .5f);
        });
    }
}
