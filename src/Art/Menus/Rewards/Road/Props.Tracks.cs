namespace Kerbstorm;

public static partial class Props
{
    /// <summary>Old brick halls shoulder to shoulder, none of them upright.</summary>
    public static Prop WarehouseRow() => new(
        Flat("M-3.5 57L20 55.5 24 100H-0.5Z", 0xC9603F), Flat("M-7.5 58L7 36.5 24 57Z", 0x34507E),
        Flat("M61.5 59.5H90.5L102 100H63Z", 0x2F97A0), Flat("M57 61L74.5 41 94.5 61Z", 0x6B4A86),
        Flat("M24 52.5H63L64.5 100H24Z", 0xE39A48), Flat("M20 54.5L43 29.5 67.5 54.5Z", 0x3F6AA8), Disc(43, 45.5f, 4.5f, Lit),
        Box(31.5f, 59.5f, 6.5f, 9.5f, Lit, 1), Box(40.5f, 59.5f, 6.5f, 9.5f, Lit, 1), Box(50, 59.5f, 6.5f, 9.5f, Lit, 1), Box(35.5f, 78.5f, 16, 21.5f, Dark, 2),
        Line("M43.5 79V100", 1.5f, Wood), Box(4, 64, 6, 8.5f, Lit, 1), Box(13.5f, 64, 6, 8.5f, Lit, 1), Box(5.5f, 82.5f, 11.5f, 17.5f, Dark, 2),
        Box(70, 67, 6, 8.5f, Lit, 1), Box(80, 67, 6, 8.5f, Lit, 1), Box(74.5f, 83.5f, 13, 16.5f, Dark, 2))
    { Footprint = 54, ShadeFrom = 130, Halo = Tone.Hex(0xFFA63C).Fade(.7f) };

    public static Prop Warehouse(uint wall, uint roof) => new(
        Flat("M4 46H94L98 100H6Z", wall), Flat("M-4 50L24 20H76L102 50Z", roof), Flat("M24 20H76L80 26H19Z", Mix(roof, 0xFFFFFF, .3f)),
        Box(16, 58, 12, 12, Lit, 1), Box(34, 58, 12, 12, Lit, 1), Box(70, 58, 12, 12, Lit, 1), Box(34, 76, 30, 24, Dark, 2))
    { Footprint = 54, ShadeFrom = 68 };

    public static Prop Containers(uint first, uint second, uint third) => new(
        Box(0, 76, 48, 24, first, 1), Box(51, 76, 48, 24, second, 1), Box(18, 51, 48, 24, third, 1),
        Line("M8 80V96M16 80V96M24 80V96M32 80V96M40 80V96M59 80V96M67 80V96M75 80V96M83 80V96M91 80V96M26 55V71M34 55V71M42 55V71M50 55V71M58 55V71",
            2, Dark))
    { Footprint = 54, ShadeFrom = 110 };

    /// <summary>Afloat, like all ships that have a waterline.</summary>
    public static Prop Ferry(uint hull, uint funnel) => new(
        Box(54, 30, 14, 24, funnel, 1), Box(54, 36, 14, 5, Chalk), Box(20, 52, 62, 14, Chalk, 2), Box(30, 42, 40, 12, Chalk, 2),
        Line("M28 59H76M36 48H62", 4, Dark), Flat("M-10 64H104L92 92H6Z", hull), Box(-6, 70, 106, 4, 0xFFC21A),
        Line("M-8 93Q4 88 14 93T36 93 58 93 80 93 106 93", 4, 0xE8FBFF))
    { Footprint = 0, ShadeFrom = 78 };

    public static Prop Sailboat(uint sail) => new(
        Flat("M46 8V72H10Z", Chalk), Flat("M52 22V72H84Z", sail), Flat("M10 77H92L80 94H24Z", Red), Line("M6 95Q18 90 30 95T54 95 78 95 98 95", 4, 0xE8FBFF))
    { Footprint = 0, ShadeFrom = 110 };

    public static Prop Tent(uint cloth) => new(
        Line("M50 22V2", 3, Wood), Flat("M51 2L72 9 51 16Z", cloth), Box(12, 56, 76, 44, Chalk), Box(24, 56, 12, 44, cloth), Box(66, 56, 12, 44, cloth),
        Flat("M50 18L98 58H2Z", cloth), Flat("M50 18L70 58H56ZM50 18L30 58H14Z", Chalk), Flat("M50 62L62 100H38Z", Dark))
    { Footprint = 50, ShadeFrom = 66 };

    public static Prop Windmill(uint cap) => new(
        Flat("M34 40H66L76 100H24Z", Chalk), Flat("M30 42Q32 20 50 20 68 20 70 42Z", cap), Box(43, 80, 14, 20, Wood, 6), Box(45, 56, 10, 11, Lit, 2),
        Line("M50 38L16 4M50 38L84 72M50 38L84 4M50 38L16 72", 3.5f, Wood),
        Flat("M46 28L20 2 10 12 36 38ZM54 48L80 74 90 64 64 38ZM60 34L86 8 76 -2 50 24ZM40 42L14 68 24 78 50 52Z", 0xFFE3C0), Disc(50, 38, 5, Dark));

    public static Prop SaltHeap() => new(
        Flat("M-2 100L34 38 60 72 72 60 104 100Z", 0xFFFFFF), Flat("M34 38L60 72 50 100H42L44 66ZM72 60L104 100H76Z", 0xE0C4E4))
    { Footprint = 54, ShadeFrom = 110 };

    /// <summary>Paper lanterns on red posts; a road would fit under it.</summary>
    public static Prop LanternArch() => new(
        Line("M6 99V58Q6 10 50 10T94 58V99", 8, 0xE0283C), Line("M22 99V62Q22 28 50 28T78 62V99", 4, 0xE0283C), Line("M7 80H22M78 80H93M9 54H24M76 54H91", 4, 0xE0283C),
        Box(38, -6, 24, 30, 0xFF6A1A, 11), Box(45, -6, 10, 30, 0xFFE08A, 5), Box(12, 20, 17, 21, 0xFF4F96, 8), Box(17, 20, 7, 21, 0xFFD0E4, 3),
        Box(71, 20, 17, 21, 0xFF4F96, 8), Box(76, 20, 7, 21, 0xFFD0E4, 3), Box(-6, 50, 17, 21, 0xFFA21A, 8), Box(-1, 50, 7, 21, 0xFFF0B0, 3),
        Box(89, 50, 17, 21, 0xFFA21A, 8), Box(94, 50, 7, 21, 0xFFF0B0, 3), Box(42, 34, 16, 20, 0xFFA21A, 8), Box(47, 34, 6, 20, 0xFFF0B0, 3))
    { Footprint = 0, ShadeFrom = 130, Halo = Tone.Hex(0xFF8A2A) };

    /// <summary>The tower of the old airfield between its hangars.</summary>
    public static Prop Airfield() => new(
        Flat("M-3 100V82.5Q-3 67.5 18.5 67.5T40.5 82.5V100Z", 0x2F6FD6), Flat("M4 100V85Q4 75.5 18.5 75.5T33.5 85V100Z", Dark),
        Flat("M59.5 100V82.5Q59.5 67.5 81.5 67.5T103 82.5V100Z", 0xFF8A2A), Flat("M66.5 100V85Q66.5 75.5 81.5 75.5T96 85V100Z", Dark),
        Flat("M43 52.5H57L59.5 100H40.5Z", Chalk), Flat("M42.5 63.5H57.5L58 74H42ZM41.5 83.5H58.5L59 94.5H41Z", Red), Flat("M35 37.5H65L59.5 52.5H40.5Z", 0x39C0E8),
        Line("M35 37H65M40.5 53H59.5", 3.5f, Dark), Line("M50 36V25", 2, Dark), Disc(50, 24, 2.5f, Red))
    { Footprint = 54, ShadeFrom = 130 };

    public static Prop Plane(uint paint) => new(
        Flat("M-4 74L6 44H18L28 66H86Q100 68 100 78 100 88 84 88H14Q0 88 -4 74Z", Chalk), Flat("M6 44H18L28 66H4Z", paint), Flat("M34 80H70L52 100H36Z", paint),
        Flat("M74 66L84 66 92 74H74Z", Dark), Disc(38, 74, 3, Dark), Disc(50, 74, 3, Dark), Disc(62, 74, 3, Dark))
    { Footprint = 46, ShadeFrom = 110 };

    public static Prop Truck() => new(
        Flat("M30 44H104L92 78H38Z", 0xFFC21A), Flat("M36 44L52 28 66 36 80 26 98 44Z", 0xC9743C), Flat("M2 54H30L36 84H0Z", 0xFFC21A), Flat("M6 58H20V70H4Z", 0x39A6D8),
        Box(0, 78, 92, 8, Dark), Disc(18, 88, 12, Dark), Disc(74, 88, 12, Dark), Disc(18, 88, 5, Steel), Disc(74, 88, 5, Steel))
    { Footprint = 50, ShadeFrom = 78 };

    /// <summary>Lies flat, as do all that follow: the road may run over it.</summary>
    public static Prop Dune() => new(
        Flat("M-20 84Q10 34 52 30 96 30 120 70 92 56 66 64 30 72 -20 84Z", 0xFFE29A), Flat("M52 30Q96 30 120 70 92 56 66 64 74 44 52 30Z", 0xF0A850))
    { Footprint = 0, ShadeFrom = 130 };

    public static Prop SaltPan() => new(
        Flat("M-24 74L-2 44 34 50 62 34 104 42 128 66 100 92 54 88 20 100Z", 0xFFF3E6), Flat("M-10 74L6 54 36 60 62 46 98 52 112 66 94 80 52 76 22 88Z", 0xF7A08E),
        Flat("M-10 74L6 54 36 60 24 74ZM62 46L98 52 112 66 70 62Z", 0xFFC4AC), Line("M34 71H56M74 70H90", 3, 0xFFF3E6))
    { Footprint = 0, ShadeFrom = 130 };

    public static Prop Wave() => new(Line("M4 92Q16 85 28 92T52 92 76 92 96 92", 5, 0xE8FBFF)) { Footprint = 0, ShadeFrom = 130 };
}
