using static Engine.Brush;
using static Kerbstorm.Treasure;

namespace Kerbstorm;

static partial class MoneyPacks
{
    static readonly SKColor Oak = Tone.Hex(0xC27A3C), Rope = Tone.Hex(0xFFDC9A);

    static void Bucket(SKCanvas c)
    {
        var tin = Tone.Hex(0xFF7A45);
        Mound(c, Gem, 62, 4, 3, 22);
        Shape(c, "M36 62H164L146 158Q144 164 136 164H64Q56 164 54 158Z", tin);
        Shape(c, "M134 62H164L146 158Q144 164 136 164H112Z", tin.Shade(.26f));
        Shape(c, "M46 70H60L76 164H64Q56 164 54 158Z", tin.Lit(.34f));
        Shape(c, "M43.500 102H156.500L153 121H47Z", SKColors.White);
        Shape(c, "M127 102H156.500L153 121H123Z", Tone.Hex(0xC9D2F5));
        c.DrawRoundRect(28, 56, 144, 17, 8, 8, Fill(Tone.Ink));
        c.DrawRoundRect(30, 58, 140, 12, 6, 6, Fill(Icons.Steel));
        using var handle = SKPath.ParseSvgPathData("M38 74C44 132 156 132 162 74");
        c.DrawPath(handle, Line(Tone.Ink, 10));
        c.DrawPath(handle, Line(Icons.Steel, 5.5f));
        c.DrawCircle(38, 72, 7, Fill(Icons.Steel));
        c.DrawCircle(162, 72, 7, Fill(Icons.Steel.Shade(.2f)));
        Gem(c, 24, 148, 20, -18);
        Gem(c, 178, 148, 19, 20);
    }

    /// <summary>A haul that hangs from its rope.</summary>
    static void Net(SKCanvas c)
    {
        const string bag = "M100 30C128 34 182 70 182 118 182 150 148 166 100 166S18 150 18 118C18 70 72 34 100 30Z";
        using var outline = SKPath.ParseSvgPathData(bag);
        c.DrawPath(outline, Fill(Tone.Hex(0x0F4C86)));
        c.Save();
        c.ClipPath(outline, antialias: true);
        Mound(c, Gem, 150, 5, 4, 32);
        for (int cord = -4; cord <= 4; cord++)
        {
            using var mesh = SKPath.ParseSvgPathData(FormattableString.Invariant(
                $"M100 24Q{100 + cord * 48} 70 {100 + cord * 26 + 52} 172M100 24Q{100 + cord * 48} 70 {100 + cord * 26 - 52} 172"));
            c.DrawPath(mesh, Line(Tone.Ink, 6));
            c.DrawPath(mesh, Line(Rope, 3));
        }
        c.Restore();
        c.DrawPath(outline, Line(Tone.Ink, 9));
        c.DrawPath(outline, Line(Rope, 5));
        c.DrawLine(100, 34, 100, 2, Line(Tone.Ink, 14));
        c.DrawLine(100, 34, 100, 2, Line(Rope, 8));
        Plate(c, 80, 24, 40, 15, 7, Tone.Negative);
    }

    static void Barrel(SKCanvas c)
    {
        var iron = Tone.Hex(0x5C6BB8);
        Mound(c, Gem, 54, 5, 3, 22);
        Shape(c, "M34 52H166C182 88 182 124 164 162H36C18 124 18 88 34 52Z", Oak);
        for (int stave = 0; stave < 5; stave++)
        {
            float at = (stave - 2) * 26;
            using var side = SKPath.ParseSvgPathData(FormattableString.Invariant(
                $"M{100 + at * .92f - 12} 52H{100 + at * .92f + 12}Q{100 + at * 1.12f + 15} 108 {100 + at * .92f + 12} 162H{100 + at * .92f - 12}Q{100 + at * 1.12f - 15} 108 {100 + at * .92f - 12} 52Z"));
            c.DrawPath(side, Fill(stave switch { 0 => Oak.Lit(.3f), 1 => Oak.Lit(.12f), 2 => Oak, 3 => Oak.Shade(.14f), _ => Oak.Shade(.32f) }));
            c.DrawPath(side, Line(Oak.Shade(.6f), 2.5f));
        }
        foreach (var (y, reach) in (ReadOnlySpan<(float, float)>)[(74, 75), (138, 76)])
        {
            c.DrawRoundRect(100 - reach - 2, y - 9, reach * 2 + 4, 18, 5, 5, Fill(Tone.Ink));
            c.DrawRoundRect(100 - reach, y - 7, reach * 2, 13, 4, 4, Fill(iron));
            c.DrawRoundRect(100 - reach, y - 7, reach * .7f, 13, 4, 4, Fill(iron.Lit(.45f)));
        }
        c.DrawRoundRect(28, 46, 144, 13, 6, 6, Fill(Tone.Ink));
        c.DrawRoundRect(30, 48, 140, 9, 4.5f, 4.5f, Fill(Oak.Lit(.45f)));
        Gem(c, 22, 148, 21, -18);
        Gem(c, 180, 148, 20, 20);
        Gem(c, 158, 157, 16, -8);
    }

    static void TreasureChest(SKCanvas c)
    {
        OpenChest(c, Tone.Hex(0xC22F86), Tone.Coin, Gem);
        Facet(c, 5, Tone.Ink, 72, 96, 128, 96, 132, 124, 100, 150, 68, 124);
        Facet(c, 4, Tone.Coin, 76, 99, 124, 99, 128, 122, 100, 145, 72, 122);
        Facet(c, 4, Tone.Coin.Shade(.2f), 100, 99, 124, 99, 128, 122, 100, 145);
        Icons.Star.Draw(c, 100, 118, 30);
    }

    /// <summary>An old ship on the reef. Its hold is full to the deck, and has burst.</summary>
    static void Shipwreck(SKCanvas c)
    {
        c.Save();
        c.RotateDegrees(-7, 100, 110);
        c.DrawLine(92, 90, 92, 4, Line(Oak.Shade(.3f), 9));
        c.DrawLine(42, 20, 140, 20, Line(Oak.Shade(.3f), 7));
        Shape(c, "M48 23H134Q142 40 136 58L128 48 122 70 110 50 102 62 92 46 86 66 74 52 66 72 60 54 50 62Q56 42 48 23Z", Tone.Paper);
        Shape(c, "M110 23H134Q142 40 136 58L128 48 122 70 110 50Q116 36 110 23Z", Tone.Hex(0xE6CFA8));
        Shape(c, "M68 23H86Q94 36 88 56L86 66 74 52Q76 38 68 23Z", Tone.Negative);
        Shape(c, "M100 30L108 34 104 43 97 38Z", Tone.Ink);
        Mound(c, Gem, 94, 5, 2, 21);
        Shape(c, "M2 56L40 62 46 88H132Q170 84 196 40 206 112 158 160H42Q8 124 2 56Z", Oak);
        Shape(c, "M132 88Q170 84 196 40 206 112 158 160H112Q150 126 132 88Z", Oak.Shade(.28f));
        Shape(c, "M2 56L14 58Q20 118 58 160H42Q8 124 2 56Z", Oak.Lit(.25f));
        using var seams = SKPath.ParseSvgPathData("M12 108H144Q176 100 192 74M24 134H146Q168 130 182 112");
        c.DrawPath(seams, Line(Oak.Shade(.6f), 3));
        Shape(c, "M0 50L42 56 48 82H130Q168 78 194 32L200 46Q174 94 134 96H38L34 68 2 63Z", Tone.Ink);
        Shape(c, "M2 53L40 59 46 85H131Q169 81 194 37L197 47Q172 91 133 93H40L36 66 3 60Z", Tone.Coin);
        c.DrawCircle(195, 38, 10, Fill(Tone.Ink));
        c.DrawCircle(195, 38, 7.5f, Fill(Tone.Coin));
        Plate(c, 16, 74, 13, 14, 3, Tone.Hex(0xFFE58A));
        c.Restore();
        Shape(c, "M58 116L72 100 84 110 100 98 114 112 132 104 146 126 136 160H52Z", Tone.Ink);
        Mound(c, Gem, 152, 6, 3, 20);
        Gem(c, 20, 154, 20, -18);
        Gem(c, 184, 152, 21, 20);
    }
}
