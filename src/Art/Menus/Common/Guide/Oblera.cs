using static Kerbstorm.Icons;
using static Kerbstorm.InkedLayers;
using InkLayer = (SkiaSharp.SKPath, SkiaSharp.SKColor)[];

namespace Kerbstorm;

/// <summary>The guide: grey plait, marigold overalls, headphones round the neck and a mug of tea.</summary>
public static class Oblera
{
    public const float Width = 600, Height = 690;

    public static readonly SKColor Marigold = Tone.Hex(0xF5A31B);

    static readonly SKColor Skin = Tone.Hex(0xE6A274), SkinShade = Tone.Hex(0xC87F58), Crease = Tone.Hex(0xA85C44);
    static readonly SKColor Hair = Tone.Hex(0xD3D8EC), HairShade = Tone.Hex(0x9CA3CC), Brow = Tone.Hex(0x6C709E);
    static readonly SKColor Shirt = Tone.Hex(0x17A89B), ShirtShade = Tone.Hex(0x0E7580), Rust = Tone.Hex(0xD0740E);

    /// <summary>Down to the hips, which an edge must hide.</summary>
    public static readonly Picture Figure = new InkedLayers(Width, Height, 6,
        [.. ArmOnHip(), .. Body(), .. Headphones(), .. Plait(), .. Face(), .. ArmWithMug()]);

    static readonly Picture bust = new InkedLayers(Width, Height, 8, [.. Body(), .. Headphones(), .. Plait(), .. Face()]);

    /// <summary>Only the head, in a round frame.</summary>
    public static readonly Picture Head = new Sticker("oblera head", (c, area) =>
    {
        float scale = area.Width / 400;
        var inside = area.Inset(area.Width * .08f);
        c.DrawOval(area.Down(4), Brush.Fill(Tone.Ink));
        c.DrawOval(area, Brush.Fill(Tone.Ink));
        c.DrawOval(area.Inset(area.Width * .035f), Brush.Fill(Marigold));
        c.DrawOval(inside, Brush.Fill(Tone.Hex(0x7A38A4)));
        using var frame = Brush.Build(path => path.AddOval(inside, SKPathDirection.Clockwise));
        c.Save();
        c.ClipPath(frame, antialias: true);
        bust.Draw(c, Rects.Box(area.MidX - 300 * scale, area.MidY - 204 * scale, Width * scale, Height * scale));
        c.Restore();
    });

    static InkLayer[] Body() =>
    [
        [Bar(232, 290, 136, 80, 20, Tone.Hex(0x2B3270))],
        [
            P("M156 690L142 470C140 404 180 378 252 356H348C420 378 460 404 458 470L444 690Z", Shirt),
            P("M400 360C430 440 424 560 410 690H470V360Z", ShirtShade),
        ],
        [
            P("M262 300H338V366C330 402 270 402 262 366Z", Skin),
            P("M262 300H338V384C322 362 290 356 262 336Z", SkinShade),
        ],
        [P("M190 378L230 363L252 490H210Z", Marigold)],
        [P("M410 378L370 363L348 490H390Z", Rust)],
        [
            P("M204 474H396L404 584C414 606 432 614 450 618L448 690H152L150 618C168 614 186 606 196 584Z", Marigold),
            P("M366 474C376 560 374 630 362 690H460V474Z", Rust),
            P("M200 474H368L369 484H200Z", Marigold.Lit(.45f)),
            Dot(230, 502, 13, Ink), Dot(230, 501, 9, Steel), Dot(370, 502, 13, Ink), Dot(370, 501, 9, Steel),
        ],
        Turned(14, 322, 540,
            P("M310 572V532C292 520 294 494 312 486V508H332V486C350 494 352 520 334 532V572Z", Steel),
            Bar(322, 480, 40, 100, 0, Tone.Hex(0x9AA8EC))),
        [
            P("M246 556H354V618L300 642 246 618Z", Marigold.Lit(.18f)),
            Bar(246, 556, 108, 14, 0, Rust),
            P("M300 580C312 580 314 590 314 598 314 606 318 608 321 614H279C282 608 286 606 286 598 286 590 288 580 300 580Z", Rust),
            Dot(300, 618, 6, Rust),
        ],
    ];

    static InkLayer[] Headphones() =>
    [
        [S("M232 362C224 330 240 312 256 308M368 362C376 330 360 312 344 308", 16, Slate)],
        Turned(-32, 246, 382, Oval(252, 382, 30, 42, Tone.Hex(0x2B3270))),
        Turned(-32, 246, 382,
            Oval(236, 382, 28, 40, Red), Oval(254, 394, 24, 44, Red.Shade(.28f)), Oval(233, 380, 13, 21, White)),
        Turned(32, 354, 382, Oval(348, 382, 30, 42, Tone.Hex(0x2B3270))),
        Turned(32, 354, 382,
            Oval(364, 382, 28, 40, Red), Oval(382, 394, 24, 44, Red.Shade(.28f)), Oval(367, 380, 13, 21, Steel)),
    ];

    static IEnumerable<InkLayer> Plait()
    {
        yield return
        [
            P("M420 528H446C462 552 462 580 446 604L438 586 424 608 418 584 404 594C400 570 406 546 420 528Z", Hair),
            P("M434 528C444 556 444 572 438 590L446 610H470V528Z", HairShade),
        ];
        for (int knot = 7; knot >= 0; knot--)
        {
            float side = knot % 2 * 2 - 1, y = 276 + knot * 33, size = 38 - knot * 1.5f;
            float x = 400 + 38 * MathF.Sin(knot * .28f) + side * 9;
            yield return Turned(side * 34, x, y,
                Oval(x, y, size * .68f, size, Hair),
                Oval(x + size * .6f, y + 8, size * .56f, size * 1.2f, HairShade),
                Oval(x - size * .24f, y + 2, 3.5f, size * .5f, White));
        }
        yield return [Bar(412, 524, 44, 17, 8, Red)];
    }

    static InkLayer[] Face() =>
    [
        [P("M184 190C170 90 230 44 300 44S432 90 418 190C420 240 412 272 388 292H222C196 272 182 240 184 190Z", HairShade)],
        [Oval(193, 222, 19, 26, Skin), Oval(193, 223, 8, 13, SkinShade)],
        [Oval(407, 222, 19, 26, SkinShade), Oval(407, 223, 8, 13, Crease)],
        [Dot(190, 254, 8, Gold), Dot(188, 251, 3, White)],
        [
            P("M200 170C200 110 240 84 300 84S400 110 400 170V222C400 288 356 334 300 334S200 288 200 222Z", Skin),
            P("M376 150C388 240 372 306 304 336H410V150Z", SkinShade),
            P("M196 184C228 174 256 150 268 122 298 148 346 164 402 166V80H196Z", SkinShade),
            Oval(234, 250, 22, 14, Tone.Hex(0xEE8468)), Oval(364, 244, 20, 14, Tone.Hex(0xE27660)),
            .. Eye(256), .. Flipped(300, Eye(256)),
            Dot(260, 209, 13, Tone.Hex(0x1F7F78)), Dot(260, 209, 8, Ink), Dot(255, 205, 4, White),
            Dot(342, 209, 13, Tone.Hex(0x1F7F78)), Dot(342, 209, 8, Ink), Dot(337, 205, 4, White),
            S("M230 208C242 192 268 191 281 207M370 208C358 192 332 191 319 207", 7, Ink),
            P("M226 186C242 172 266 172 284 179L283 189C264 183 244 184 226 186Z", Brow),
            P("M316 178C330 158 358 156 376 176 356 169 336 173 319 187Z", Brow),
            P("M302 212C306 230 318 240 316 250 312 260 296 260 286 254 304 252 304 238 302 212Z", SkinShade),
            S("M285 251C292 259 308 260 315 251", 4.5f, Crease),
            P("M256 276C286 284 322 280 350 264 344 298 320 310 300 310 280 310 264 298 256 276Z", Tone.Hex(0x5A1430)),
            P("M262 280C288 287 320 283 344 271L339 285C318 296 288 297 268 290Z", White),
            P("M284 305C294 298 312 298 321 303 310 310 294 311 284 305Z", Tone.Hex(0xEE6A6A)),
            S("M252 274C286 285 324 280 353 262", 5, Ink),
            S("M254 260C246 266 244 276 247 284M348 250C358 254 363 262 362 272", 4, Crease),
        ],
        [
            P("M186 208C156 120 196 48 262 46 290 22 350 28 386 58 430 92 436 156 414 208 404 190 398 170 394 150"
                + "C346 148 296 132 268 102 256 136 232 156 208 166 202 182 196 196 186 208Z", Hair),
            P("M366 36C408 80 408 120 394 150L410 214H450V36Z", HairShade),
            P("M268 102C266 80 264 62 260 42H270C274 64 274 84 268 102Z", HairShade),
            P("M282 84C310 114 352 128 396 128 350 118 314 104 282 84Z", HairShade),
            P("M252 84C236 118 212 138 184 154 208 130 232 112 252 84Z", HairShade),
            P("M284 58C320 46 362 66 384 104 352 80 320 66 284 58Z", White),
            P("M244 62C214 72 194 98 188 130 204 102 222 80 244 62Z", White),
        ],
    ];

    static InkLayer Eye(float x) =>
    [
        P($"M{x - 24} 208C{x - 12} 192 {x + 12} 191 {x + 25} 208 {x + 14} 226 {x - 12} 226 {x - 24} 208Z", White),
        S($"M{x - 32} 210L{x - 43} 206M{x - 31} 218L{x - 41} 223", 3.2f, Crease),
    ];

    static InkLayer[] ArmOnHip() =>
    [
        [S("M516 540L534 572 446 668", 62, Skin), S("M560 574L462 690", 34, SkinShade)],
        [
            P("M410 384C458 388 486 420 560 520L488 566 420 490Z", Shirt),
            P("M420 440C456 470 490 510 512 556L480 580 410 500Z", ShirtShade),
        ],
        Turned(-33, 524, 540, Bar(472, 524, 104, 32, 13, Shirt.Lit(.45f))),
    ];

    static InkLayer[] ArmWithMug() =>
    [
        [
            P("M184 382C146 390 126 420 84 540L160 574 190 490Z", Shirt),
            P("M176 440C166 490 150 530 134 566L170 580 200 490Z", ShirtShade),
        ],
        Turned(22, 120, 556, Bar(70, 540, 100, 32, 13, Shirt.Lit(.45f))),
        [
            P("M40 470L92 458C108 510 130 560 140 596 146 636 92 652 72 618 54 580 46 520 40 470Z", Skin),
            P("M80 460C92 520 116 590 104 646H160V460Z", SkinShade),
        ],
        Turned(-7, 90, 420, S("M134 382C176 374 176 440 132 436", 15, Tone.Paper)),
        Turned(-7, 90, 420,
            P("M34 356H140V446C140 462 130 470 116 470H58C44 470 34 462 34 446Z", White),
            Bar(30, 372, 114, 20, 0, Red), Bar(56, 372, 20, 20, 0, White), Bar(98, 372, 20, 20, 0, White),
            Bar(118, 350, 30, 130, 0, Slate.Fade(.3f))),
        Turned(-7, 90, 420, Oval(87, 356, 53, 11, White), Oval(87, 358, 44, 8, Tone.Hex(0x9A4A1E))),
        Turned(-7, 90, 420,
            Joined(Bar(14, 412, 50, 76, 24, Skin), Bar(30, 408, 72, 23, 11, Skin), Bar(30, 429, 78, 23, 11, Skin),
                Bar(30, 450, 72, 22, 11, Skin), Bar(30, 469, 60, 21, 10, Skin)),
            S("M62 430H104M62 451H104M60 470H96", 4, Crease)),
    ];
}
