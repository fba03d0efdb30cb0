using static Kerbstorm.Icons;
using static Kerbstorm.Portrait;

namespace Kerbstorm;

/// <summary>What one of the bosses looks like. All share one build; hair, hat and a detail or two tell them apart.</summary>
public sealed record BossLooks(uint Skin, uint Hair, uint Clothes, uint Accent, BossLooks.Cut Haircut, BossLooks.Hat Headwear, BossLooks.Detail Details)
{
    public enum Cut { Bald, Short, Spiky, Bob, Long, Plaits, Bun, Curls }
    public enum Hat { None, Baker, Woolly, Brimmed, Helmet, Band, Wrap, Beret, Headphones, Cap }
    [Flags] public enum Detail { None = 0, Grin = 1, Stern = 2, Glasses = 4, Shades = 8, Moustache = 16, Beard = 32, Freckles = 64, BowTie = 128, Scarf = 256 }

    public static IReadOnlyDictionary<string, BossLooks> ByName { get; } = new Dictionary<string, BossLooks>
    {
        ["Rosa"] = new(0xE2A478, 0xC9CCD8, 0x35A7A0, 0xFFFFFF, Cut.Curls, Hat.Baker, Detail.Glasses),
        ["Tam"] = new(0xF6C9A8, 0xE2662B, 0xFFC21A, 0xE8352E, Cut.Spiky, Hat.Woolly, Detail.Grin | Detail.Freckles),
        ["Imke"] = new(0xEDBB98, 0xC79A4E, 0x3C8F63, 0x7A5138, Cut.Plaits, Hat.Brimmed, Detail.Stern),
        ["Goran"] = new(0xD99B72, 0x3A2A2C, 0xFF6A13, 0xFFC21A, Cut.Short, Hat.Helmet, Detail.Beard | Detail.Moustache),
        ["Hana"] = new(0xF3CBA4, 0x241C33, 0x7A3BE0, 0xFFFFFF, Cut.Bun, Hat.Band, Detail.Grin),
        ["Nil"] = new(0xB87A4E, 0x2A1C24, 0xE3A655, 0x1F56C9, Cut.Long, Hat.Wrap, Detail.Scarf),
        ["Baptiste"] = new(0x8A5638, 0x20182A, 0x8BC02B, 0xC23B4E, Cut.Short, Hat.Beret, Detail.Moustache | Detail.BowTie),
        ["Minseo"] = new(0xF5D0AC, 0xFF4FD8, 0x2A1F7A, 0x6CFF3A, Cut.Bob, Hat.Headphones, Detail.Grin),
        ["Sunniva"] = new(0xF7D2B8, 0xF3E9C8, 0x1F56C9, 0x9FD4F2, Cut.Plaits, Hat.Woolly, Detail.Scarf),
        ["Ruedi"] = new(0xEEBD9A, 0x9A9AA6, 0x8A2F3C, 0xFFD85A, Cut.Bald, Hat.None, Detail.Glasses | Detail.Moustache | Detail.BowTie | Detail.Stern),
        ["Marisol"] = new(0xCC8A5A, 0x4A2418, 0xE4572E, 0xFFE9C9, Cut.Long, Hat.None, Detail.Shades | Detail.Grin | Detail.Scarf),
        ["Ottavio"] = new(0xE6AC84, 0xE8ECF2, 0x20242F, 0xE8352E, Cut.Curls, Hat.None, Detail.Beard | Detail.Moustache | Detail.Grin | Detail.BowTie),
        ["Zoe"] = new(0xDDA070, 0x2E1E22, 0x12A594, 0xFF7FA8, Cut.Curls, Hat.Cap, Detail.Freckles | Detail.Grin),
        ["Wren"] = new(0x9C6444, 0xDCE6FF, 0x1F2560, 0xFFCB1F, Cut.Spiky, Hat.None, Detail.Stern),
    };

    public Portrait Paint() => new([.. HairBehind(), .. Body(), .. Face(), .. HairInFront(), .. OnHead()]);

    SKColor SkinColour => Tone.Hex(Skin);
    SKColor Shadow => Colours.Mix(SkinColour, Tone.Hex(0x8A3A2C), .3f);
    SKColor HairColour => Tone.Hex(Hair);
    SKColor Trim => Tone.Hex(Accent);
    bool Has(Detail detail) => Details.HasFlag(detail);

    (SKPath, SKColor)[] HairBehind() => Haircut switch
    {
        Cut.Bob => [Bar(36, 34, 128, 116, 44, HairColour.Shade(.2f))],
        Cut.Long => [P("M100 30C150 30 166 70 166 110S176 160 166 184H34C24 160 34 150 34 110S50 30 100 30Z", HairColour.Shade(.15f))],
        Cut.Bun => [Dot(100, 26, 22, HairColour), S("M70 10L132 32", 5, Red)],
        Cut.Curls => [.. Enumerable.Range(0, 9).Select(i => Dot(100 - 54 * MathF.Cos((i - .6f) * .462f), 92 - 48 * MathF.Sin((i - .6f) * .462f), 20, HairColour))],
        _ => [],
    };

    IEnumerable<(SKPath, SKColor)> Body()
    {
        var clothes = Tone.Hex(Clothes);
        yield return P("M8 230L16 188C22 172 40 166 70 160H130C160 166 178 172 184 188L192 230Z", clothes);
        yield return P("M100 160H130C160 166 178 172 184 188L192 230H100Z", clothes.Shade(.22f));
        yield return P("M80 138H120V162L100 180 80 162Z", Shadow);
        yield return Has(Detail.Scarf)
            ? P("M66 152C86 166 114 166 134 152L140 172C132 180 124 183 122 184L126 212H104L102 186C84 186 70 180 60 172Z", Trim)
            : P("M64 161L80 152 100 180 86 194ZM136 161L120 152 100 180 114 194Z", Has(Detail.BowTie) ? White : Trim);
        if (Has(Detail.BowTie)) yield return P("M78 174L100 183 122 174V198L100 189 78 198Z", Trim);
        if (Haircut == Cut.Plaits)
            foreach (float x in new[] { 46f, 154 })
                for (int i = 0; i < 5; i++) yield return Oval(x, 112 + i * 17, 12 - i, 11, HairColour.Shade(i % 2 * .15f));
    }

    IEnumerable<(SKPath, SKColor)> Face()
    {
        yield return Oval(48, 106, 10, 13, SkinColour);
        yield return Oval(152, 106, 10, 13, Shadow);
        yield return P("M50 88C50 56 68 38 100 38S150 56 150 88C152 136 130 158 100 158S48 136 50 88Z", SkinColour);
        yield return P("M132 47C144 56 150 70 150 88 152 136 130 158 100 158 132 146 142 100 132 47Z", Shadow);
        if (Has(Detail.Beard)) yield return P("M50 104C58 124 70 124 100 122 130 124 142 124 150 104 154 150 130 174 100 174S46 150 50 104Z", HairColour);
        foreach (float side in new[] { -1f, 1 })
        {
            float x = 100 + side * 22, slant = Has(Detail.Stern) ? -4 : 2;
            if (Has(Detail.Glasses)) { yield return Dot(x, 103, 17, Ink); yield return Dot(x, 103, 13.5f, SkinColour.Lit(.45f)); }
            yield return Oval(x, 103, 8.5f, Has(Detail.Stern) ? 7 : 10, White);
            yield return Oval(x - side * 1.5f, 104, 5.5f, 7, Ink);
            yield return Dot(x - side * 1.5f - 2, 101, 2, White);
            yield return S($"M{x - side * 10} {86 - slant}L{x + side * 11} {86 + slant}", 5, HairColour.Shade(.35f));
            if (Has(Detail.Freckles)) for (int i = 0; i < 3; i++) yield return Dot(x + side * (2 + i * 6), 120 + i % 2 * 4, 1.8f, Shadow.Shade(.2f));
        }
        if (Has(Detail.Glasses)) yield return Bar(93, 99, 14, 4, 0, Ink);
        if (Has(Detail.Shades))
        {
            yield return P("M56 92H144V104C144 122 108 124 104 102H96C92 124 56 122 56 104Z", Ink);
            yield return P("M66 96H76L68 110 63 106ZM114 96H124L116 110 111 106Z", Sky);
        }
        yield return P("M98 108L107 123H94Z", Shadow);
        if (Has(Detail.Grin))
        {
            yield return P("M79 130C92 135 108 135 121 130 119 146 108 151 100 151S81 146 79 130Z", Ink);
            yield return P("M84 133C94 136 106 136 116 133L114 139C104 142 96 142 86 139Z", White);
        }
        else yield return S(Has(Detail.Stern) ? "M88 140L114 138" : "M85 136C94 144 108 144 117 134", 4.5f, Has(Detail.Beard) ? SkinColour : Ink);
        if (Has(Detail.Moustache)) yield return P("M100 123C112 118 120 128 132 124 128 138 110 138 100 130 90 138 72 138 68 124 80 128 88 118 100 123Z", HairColour.Shade(.15f));
    }

    (SKPath, SKColor)[] HairInFront() => Haircut switch
    {
        Cut.Bald => [P("M48 98C42 80 48 66 58 60L60 96ZM152 98C158 80 152 66 142 60L140 96Z", HairColour)],
        Cut.Spiky => [P("M48 98L38 62 50 62 48 36 68 40 78 16 96 30 116 12 124 32 150 26 146 50 164 56 152 98 140 70 120 76 112 64 92 76 84 64 62 74Z", HairColour)],
        Cut.Bob => [P("M44 120C36 60 60 30 100 30S164 60 156 120L142 78H58Z", HairColour)],
        Cut.Short or Cut.Curls => [P("M48 98C40 54 64 32 100 32S160 54 152 98L140 68C120 58 80 58 60 68Z", HairColour)],
        _ => [P("M46 106C38 56 62 32 100 32S162 56 154 106C144 84 124 76 108 56 94 76 60 80 46 106Z", HairColour)],
    };

    (SKPath, SKColor)[] OnHead() => Headwear switch
    {
        Hat.Baker => [Dot(64, 30, 24, Trim), Dot(136, 30, 24, Steel), Dot(100, 24, 26, Trim), Bar(54, 38, 92, 30, 5, Trim), Bar(54, 58, 92, 10, 3, Steel)],
        Hat.Woolly => [Dot(100, 14, 14, White), P("M48 62C50 32 70 20 100 20S150 32 152 62Z", Trim), Bar(42, 54, 116, 22, 9, Trim.Lit(.55f))],
        Hat.Brimmed => [P("M58 62L66 18 100 24 134 18 142 62Z", Trim), Bar(59, 46, 82, 12, 0, Gold), Oval(100, 66, 84, 11, Trim.Shade(.2f))],
        Hat.Helmet => [P("M46 68C46 34 68 18 100 18S154 34 154 68Z", Trim), Bar(34, 62, 132, 13, 6, Trim.Shade(.2f)), Dot(100, 42, 15, Slate), Dot(100, 42, 10, White)],
        Hat.Band => [P("M47 62C80 52 120 52 153 62L154 77C120 68 80 68 46 77ZM150 66L178 54 172 72 182 88Z", Trim), Dot(100, 62, 6, Red)],
        Hat.Wrap => [P("M42 88C34 44 62 20 100 20S166 44 158 88C140 72 120 68 100 68S60 72 42 88Z", Trim), S("M50 68C76 44 108 34 140 38M104 60C124 54 140 58 152 68", 5, Trim.Lit(.35f))],
        Hat.Beret => [S("M104 24L108 10", 6, Trim), P("M48 64C22 50 56 20 104 20 150 20 184 50 166 66 130 54 80 54 48 64Z", Trim)],
        Hat.Headphones => [S("M40 92C34 6 166 6 160 92", 10, Slate), Bar(26, 82, 26, 46, 12, Trim), Bar(148, 82, 26, 46, 12, Trim.Shade(.25f))],
        Hat.Cap => [P("M48 68C48 36 68 22 100 22S152 36 152 68Z", Trim), P("M48 60H150L186 66C190 76 180 78 170 78L48 72Z", Trim.Shade(.25f)), Bar(86, 36, 28, 16, 4, White)],
        _ => [],
    };
}
