using static Kerbstorm.Icons;
using static Kerbstorm.InkedLayers;
using InkLayer = (SkiaSharp.SKPath, SkiaSharp.SKColor)[];

namespace Kerbstorm;

/// <summary>Things that may be shown far larger than an icon, and so have more facets and a finer line.</summary>
public static class Showpieces
{
    static readonly SKColor Brass = Tone.Hex(0xB86A00), Pale = Tone.Hex(0x9AA8EC);

    /// <summary>The island's storm bell; it swings about the middle of its upper edge.</summary>
    public static readonly Picture Bell = new InkedLayers(240, 250, 5,
        [S("M102 40V26A18 18 0 0 1 138 26V40", 13, Amber)],
        [Dot(120, 224, 23, Brass), Dot(114, 226, 14, Amber)],
        [
            P("M120 34C172 34 186 70 188 116 190 156 200 176 222 196H18C40 176 50 156 52 116 54 70 68 34 120 34Z", Gold),
            P("M140 30C166 70 156 150 176 200H240V30Z", Amber),
            P("M176 60C178 120 184 170 204 200H240V60Z", Brass),
            P("M98 50C76 70 80 140 60 184H80C94 140 88 84 98 50Z", Butter),
            S("M50 84Q120 70 190 84M36 168Q120 152 204 168", 5, Brass),
            P("M130 88L100 126H117L110 154 142 114H124Z", White),
        ],
        [Bar(6, 190, 228, 28, 14, Gold), Bar(174, 186, 70, 40, 0, Amber), Bar(24, 195, 84, 7, 3, Butter)]);

    /// <summary>Gold, silver and bronze.</summary>
    public static readonly Picture[] Cups =
    [
        Cup(Gold, Amber, Butter),
        Cup(Tone.Hex(0xD5DEFF), Pale, White),
        Cup(Tone.Hex(0xEE9A5E), Tone.Hex(0xBC6238), Tone.Hex(0xFFD0A6)),
    ];

    public static readonly Picture ShutLock = Padlock("M56 110V66A44 44 0 0 1 144 66V110");
    public static readonly Picture OpenLock = Padlock("M56 110V48A44 44 0 0 1 141 32");

    /// <summary>The guide's working glove. Its fingertip is at 0.36 of its width, on the upper edge.</summary>
    public static readonly Picture Glove = new InkedLayers(160, 210, 6,
        [
            Joined(Bar(41, 2, 34, 120, 17, White), Bar(72, 58, 30, 60, 15, White), Bar(98, 66, 28, 60, 14, White),
                Bar(122, 78, 27, 56, 13, White), S("M20 104L56 146", 32, White),
                P("M42 100H149V128C149 152 136 164 130 180H62C54 164 42 156 42 140Z", White)),
            P("M134 70C140 120 128 156 100 182H160V70Z", Steel),
            S("M74 70V100M100 78V104M124 88V108M42 106V124", 5, Slate),
            S("M78 130L82 156M98 130V156M118 130L114 156", 4.5f, Steel),
        ],
        [Bar(50, 172, 92, 34, 12, Oblera.Marigold), Bar(116, 168, 40, 44, 0, Amber), Bar(58, 178, 46, 6, 3, Butter)]);

    public static readonly Picture Helmet = new InkedLayers(220, 200, 5,
        [
            P("M112 6C172 6 206 48 208 96L214 160C214 180 196 194 170 194L44 172C20 166 8 140 8 106 8 46 52 6 112 6Z",
                White),
            P("M0 120C50 160 140 170 220 168V200H0Z", Steel),
            P("M84 0C130 14 160 40 172 76H200C192 40 164 10 128 0Z", Red),
            P("M0 128C50 150 90 158 130 160L124 176C80 172 40 164 0 148Z", Red),
            S("M168 162V176M182 161V175M196 159V172", 6, Ink),
            P("M36 62C46 40 62 28 80 24 62 36 52 48 46 66Z", Steel),
        ],
        [
            P("M76 78C120 72 170 70 208 74 216 94 218 118 214 136 170 146 120 138 88 120 72 110 66 90 76 78Z",
                Tone.Hex(0x1B3CB0)),
            P("M60 60H220V96C170 92 110 96 60 104Z", Blue),
            P("M150 66H176L146 146H120ZM186 66H196L166 146H156Z", Sky),
        ],
        [Dot(70, 98, 13, Gold), Dot(70, 98, 5, Brass)]);

    /// <summary>Two chequered flags, crossed: they stand behind a cup or a crest.</summary>
    public static readonly Picture CrossedFlags = new InkedLayers(600, 340, 5,
        [.. Chequered().Select(layer => Turned(36, 300, 290, layer)),
         .. Chequered().Select(layer => Flipped(300, Turned(36, 300, 290, layer)))]);

    public static readonly Icon Pencil = new(Turn(45, 1,
        Bar(23, 0, 18, 12, 4, Pink), Bar(23, 10, 18, 36, 0, Gold), Bar(33, 10, 8, 36, 0, Amber),
            P("M23 46H41L32 64Z", White)));

    static InkedLayers Cup(SKColor metal, SKColor shade, SKColor light) => new(240, 240, 6,
        [S("M56 40H18C14 88 40 112 74 116", 15, metal)],
        [S("M184 40H222C226 88 200 112 166 116", 15, shade)],
        [P("M104 140H136C134 168 140 180 158 196H82C100 180 106 168 104 140Z", metal), Bar(122, 130, 50, 70, 0, shade)],
        [
            P("M50 20H190V66C190 122 160 152 120 152S50 122 50 66Z", metal),
            P("M152 20C160 80 150 130 116 154H200V20Z", shade),
            P("M66 30H84C82 76 86 104 98 130 74 112 64 80 66 30Z", light),
            P("M120 50C134 50 137 62 137 72 137 82 142 86 146 92H94C98 86 103 82 103 72 103 62 106 50 120 50Z", White),
            Dot(120, 98, 7, White),
        ],
        [Bar(40, 6, 160, 22, 10, light), Bar(156, 0, 50, 34, 0, metal)],
        [P("M70 192H170L180 234H60Z", Tone.Hex(0x4552A0)), Bar(146, 190, 40, 50, 0, Tone.Panel),
            Bar(94, 205, 52, 16, 3, metal)]);

    static InkedLayers Padlock(string shackle) => new(200, 240, 10,
        [S(shackle, 26, Steel), Bar(112, -20, 70, 150, 0, Pale)],
        [
            Bar(16, 102, 168, 132, 28, Gold), P("M140 100H190V240H112Z", Amber), Bar(32, 113, 76, 9, 4, Butter),
            Dot(100, 156, 19, Ink), P("M92 160H108L114 206H86Z", Ink),
        ]);

    static InkLayer[] Chequered()
    {
        var squares = new List<(SKPath, SKColor)>
        {
            P("M304 -10C350 -34 400 14 464 -10V116C400 140 350 92 304 116Z", White),
        };
        for (int column = 0; column < 5; column++)
            for (int row = column % 2 - 1; row < 5; row += 2)
            {
                float x = 304 + column * 32, y = -10 + row * 31.5f, from = Wave(column), to = Wave(column + 1);
                squares.Add((Brush.Polygon(new(x, y + from), new(x + 32, y + to), new(x + 32, y + to + 31.5f),
                    new(x, y + from + 31.5f)), Tone.PanelDeep));
            }
        squares.Add(Bar(368, -40, 40, 190, 0, Slate.Fade(.25f)));
        return [[.. squares], [Bar(295, -20, 11, 290, 5, Steel)], [Dot(300, -26, 12, Gold)]];

        static float Wave(int column) => -8 * MathF.Sin(column * MathF.Tau / 5);
    }
}
