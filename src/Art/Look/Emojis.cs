using static Kerbstorm.Icons;

namespace Kerbstorm;

/// <summary>The faces that drivers make at each other.</summary>
public static class Emojis
{
    static readonly SKColor Ink = Tone.Ink, White = SKColors.White, Tear = Tone.Hex(0x39C6FF), Tongue = Tone.Hex(0xFF6B8A);

    public static Icon Of(EmojiType emoji) => emoji switch
    {
        EmojiType.Laugh => new(Face(Tone.Action), S("M16 26Q21 17 27 26M37 26Q43 17 48 26", 4, Ink), P("M14 34H50A18 19 0 0 1 14 34Z", Ink),
            P("M18 36H46L44 41H20Z", White), P("M24 49Q32 43 40 49 32 54 24 49Z", Tongue)),
        EmojiType.Sunglass => new(Face(Tone.Action), P("M5 20H59V25L55 27Q54 38 44 38 36 38 34 27H30Q28 38 20 38 10 38 9 27L5 25Z", Ink),
            S("M15 30L20 25M39 30L44 25", 2.5f, White), S("M22 46Q34 54 45 44", 4, Ink)),
        EmojiType.Cry => new(Face(Tone.Action), Bar(14, 27, 9, 30, 4, Tear), Bar(41, 27, 9, 30, 4, Tear), S("M13 27Q20 28 26 22M51 27Q44 28 38 22", 4, Ink),
            P("M25 50Q24 36 32 36T39 50Q32 47 25 50Z", Ink)),
        EmojiType.Annoyed => new(Face(Tone.Hex(0xFF6A3D)), S("M14 19L28 27M50 19L36 27", 4.5f, Ink),
            Dot(22, 32, 4, Ink), Dot(42, 32, 4, Ink), S("M22 49Q32 40 42 49", 4, Ink)),
        _ => new(Face(Tone.Action), Bar(18, 18, 8, 13, 4, Ink), S("M37 27Q43 21 49 27", 4, Ink),
            P("M30 46H42V51A6 6 0 0 1 30 51Z", Tongue), S("M18 39Q32 53 47 38", 4, Ink)),
    };

    static (SKPath, SKColor) Face(SKColor colour) => Dot(32, 32, 28, colour);
}
