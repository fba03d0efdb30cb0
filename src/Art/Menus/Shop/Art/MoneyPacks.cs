using static Engine.Brush;
using static Kerbstorm.Treasure;

namespace Kerbstorm;

/// <summary>What the shop's packs of coins and diamonds are called after, the cheapest first.</summary>
public static partial class MoneyPacks
{
    static readonly SKColor Brass = Tone.Hex(0xF7B733), Marble = Tone.Hex(0xF4F1FF);

    public static IReadOnlyList<Picture> Coins { get; } =
        [Heaps.Coins(0), Pack(Till), Pack(Safe), Pack(HarbourChest), Pack(Ferry), Pack(Bank)];

    public static IReadOnlyList<Picture> Diamonds { get; } =
        [Heaps.Diamonds(0), Pack(Bucket), Pack(Net), Pack(Barrel), Pack(TreasureChest), Pack(Shipwreck)];

    static Cutout Pack(Action<SKCanvas> paint) => new(200, 170, paint)
    {
        Light = c =>
        {
            Glint(c, 62, 58, 13);
            Glint(c, 154, 40, 8);
        },
    };

    /// <summary>An old cash register with its drawer out.</summary>
    static void Till(SKCanvas c)
    {
        var paint = Tone.Hex(0x14A89C);
        c.DrawRect(90, 34, 20, 20, Fill(paint.Shade(.5f)));
        Plate(c, 58, 4, 84, 34, 8, Tone.Paper);
        Icons.Coin.Draw(c, 78, 21, 22);
        c.DrawRoundRect(94, 15, 38, 12, 4, 4, Fill(Tone.Ink.Fade(.8f)));
        Shape(c, "M52 44H148Q156 44 158 52L172 116H28L42 52Q44 44 52 44Z", paint);
        Shape(c, "M134 44H148Q156 44 158 52L172 116H146Z", paint.Shade(.28f));
        Shape(c, "M52 44H66L48 116H28L42 52Q44 44 52 44Z", paint.Lit(.3f));
        for (int row = 0; row < 3; row++)
            for (int key = 0; key < 4; key++)
            {
                float x = 100 + (key - 1.5f) * (20 + row * 1.6f), y = 60 + row * 15;
                c.DrawRoundRect(x - 8, y - 4, 16, 13, 4, 4, Fill(paint.Shade(.6f)));
                c.DrawRoundRect(x - 8, y - 6, 16, 11, 4, 4, Fill(key == 3 ? Tone.Negative : Tone.Paper));
            }
        c.DrawRoundRect(18, 112, 164, 30, 6, 6, Fill(Tone.Ink));
        Mound(c, AnyCoin, 128, 7, 2, 19);
        c.DrawRoundRect(8, 130, 184, 38, 8, 8, Fill(Tone.Ink));
        c.DrawRoundRect(11, 133, 178, 33, 6, 6, Fill(paint.Shade(.1f)));
        c.DrawRoundRect(11, 133, 178, 8, 4, 4, Fill(paint.Lit(.4f)));
        c.DrawRoundRect(74, 147, 52, 11, 5.5f, 5.5f, Fill(Tone.Ink));
        c.DrawRoundRect(76, 147, 48, 7, 3.5f, 3.5f, Fill(Brass));
    }

    static void Safe(SKCanvas c)
    {
        SKColor steel = Tone.Hex(0x5D74C9), light = Tone.Hex(0xA9BBF5);
        c.DrawRoundRect(66, 150, 22, 18, 4, 4, Fill(steel.Shade(.6f)));
        c.DrawRoundRect(154, 150, 22, 18, 4, 4, Fill(steel.Shade(.6f)));
        c.DrawRoundRect(48, 8, 144, 150, 12, 12, Fill(steel.Shade(.2f)));
        c.DrawRoundRect(48, 8, 140, 146, 12, 12, Fill(steel));
        c.DrawRoundRect(48, 8, 140, 12, 6, 6, Fill(light));
        c.DrawRoundRect(62, 26, 112, 116, 8, 8, Fill(Tone.Ink));
        c.DrawRoundRect(66, 30, 104, 108, 6, 6, Fill(Tone.Hex(0x232C66)));
        c.Save();
        c.ClipRect(new(66, 24, 170, 138));
        c.Translate(18, 0);
        Mound(c, AnyCoin, 130, 6, 4, 20);
        c.Restore();
        Door(c, steel, light);
        AnyCoin(c, 150, 150, 18, -8);
        AnyCoin(c, 182, 152, 17, 20);
        AnyCoin(c, 116, 154, 15, 12);
    }

    /// <summary>It stands open, to the left.</summary>
    static void Door(SKCanvas c, SKColor steel, SKColor light)
    {
        Facet(c, 5, Tone.Ink, 66, 16, 8, 2, 8, 168, 66, 152);
        Facet(c, 4, steel.Shade(.35f), 63, 20, 54, 18, 54, 152, 63, 149);
        Facet(c, 4, steel.Lit(.14f), 56, 18, 11, 6, 11, 164, 56, 151);
        Facet(c, 3, light, 49, 28, 18, 20, 18, 32, 49, 38);
        c.DrawOval(34, 88, 18, 30, Fill(Tone.Ink));
        c.DrawOval(33, 87, 15, 26, Fill(Brass));
        c.DrawOval(33, 87, 9, 17, Fill(steel.Shade(.4f)));
        c.DrawLine(33, 61, 33, 113, Line(Brass, 5));
        c.DrawLine(19, 79, 47, 95, Line(Brass, 5));
        c.DrawLine(19, 95, 47, 79, Line(Brass, 5));
        c.DrawOval(33, 87, 5, 8, Fill(Tone.Paper));
    }

    static void HarbourChest(SKCanvas c)
    {
        OpenChest(c, Tone.Hex(0xA9622F), Tone.Hex(0x7FA0E8), AnyCoin);
        c.DrawCircle(100, 126, 25, Fill(Tone.Ink));
        c.DrawCircle(100, 126, 22, Fill(Tone.Hex(0x1D4FB4)));
        using var anchor = SKPath.ParseSvgPathData("M100 117V140M91 121H109M86 129Q88 140 100 140T114 129");
        c.DrawPath(anchor, Line(SKColors.White, 4.5f));
        c.DrawCircle(100, 113, 4, Line(SKColors.White, 3.5f));
    }

    static void Ferry(SKCanvas c)
    {
        SKColor hull = Tone.Hex(0x2456C7), red = Tone.Negative;
        Shape(c, "M150 10H172L176 44H146Z", red);
        Shape(c, "M148.500 20H173.500L174.500 29H147.500Z", SKColors.White);
        Shape(c, "M148 8H174V15H148Z", Tone.Ink);
        Plate(c, 122, 36, 70, 26, 6, SKColors.White);
        Plate(c, 112, 56, 84, 44, 6, Marble);
        for (int window = 0; window < 3; window++)
        {
            c.DrawRoundRect(130 + window * 19, 43, 13, 11, 3, 3, Fill(Tone.Hex(0x2FB6F0)));
            c.DrawCircle(131 + window * 22, 78, 7, Fill(Tone.Hex(0xFFE58A)));
        }
        c.Save();
        c.Translate(-30, 0);
        Mound(c, AnyCoin, 94, 5, 5, 21);
        c.Restore();
        Shape(c, "M2 86L14 84 20 98H198L184 146H34Q12 140 2 86Z", hull);
        Shape(c, "M2 86L14 84 20 98H198L195 108H12Q6 100 2 86Z", SKColors.White);
        Shape(c, "M16 124H191L184 146H34Q24 138 16 124Z", red);
        for (int port = 0; port < 5; port++)
        {
            c.DrawCircle(46 + port * 30, 116, 6.5f, Fill(Tone.Ink));
            c.DrawCircle(46 + port * 30, 116, 4.500f, Fill(Tone.Hex(0xFFE58A)));
        }
        Shape(c, "M0 146Q12 134 26 142T54 142 82 142 110 142 138 142 166 142 200 138V160Q190 168 170 166H30Q8 168 0 158Z", Tone.Hex(0x26B7EE));
        Shape(c, "M0 146Q12 134 26 142T54 142 82 142 110 142 138 142 166 142 200 138V144Q186 152 166 148T138 148 110 148 82 148 54 148 26 148 0 152Z", Tone.Hex(0xBDF1FF));
    }

    static void Bank(SKCanvas c)
    {
        SKColor shade = Tone.Hex(0xBFC2EE), gold = Tone.Coin;
        Facet(c, 3, gold, 100, 0, 194, 50, 6, 50);
        Facet(c, 3, Marble, 100, 11, 170, 48, 30, 48);
        Facet(c, 2, shade, 100, 11, 170, 48, 100, 48);
        Coin(c, 100, 34, 13, 0, 1);
        c.DrawRect(16, 50, 168, 13, Fill(Marble));
        c.DrawRect(16, 58, 168, 6, Fill(gold.Shade(.1f)));
        c.DrawRect(22, 64, 156, 66, Fill(Tone.Hex(0x232C66)));
        Glow(c, 100, 104, 70, 44, Tone.Hex(0xFFC94A));
        Mound(c, AnyCoin, 124, 6, 4, 19);
        foreach (float x in (ReadOnlySpan<float>)[22, 62, 118, 158])
        {
            c.DrawRect(x - 2, 63, 24, 66, Fill(Tone.Ink));
            c.DrawRect(x, 68, 20, 56, Fill(Marble));
            c.DrawRect(x + 12, 68, 8, 56, Fill(shade));
            c.DrawRect(x - 1, 64, 22, 7, Fill(gold));
            c.DrawRect(x - 1, 120, 22, 8, Fill(gold));
        }
        c.DrawRect(10, 128, 180, 14, Fill(Marble));
        c.DrawRect(10, 137, 180, 5, Fill(shade));
        c.DrawRect(0, 142, 200, 20, Fill(Marble));
        c.DrawRect(0, 152, 200, 10, Fill(shade));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Stack(c, 100 + side * 80, 146, 6, 17);
            AnyCoin(c, 100 + side * 50, 148, 19, side * 12);
            AnyCoin(c, 100 + side * 94, 156, 17, side * 20);
        }
        AnyCoin(c, 100, 154, 20, 0);
    }

    /// <summary>Full to above its rim, on the same grid as everything here.</summary>
    static void OpenChest(SKCanvas c, SKColor wood, SKColor metal, Piece piece)
    {
        Shape(c, "M18 88V50Q18 8 60 8H140Q182 8 182 50V88Z", wood.Shade(.25f));
        Shape(c, "M32 88V54Q32 22 64 22H136Q168 22 168 54V88Z", wood.Shade(.68f));
        Shape(c, "M18 88V50Q18 8 60 8H68Q32 14 32 54V88Z", metal);
        Shape(c, "M182 88V50Q182 8 140 8H132Q168 14 168 54V88Z", metal.Shade(.25f));
        Mound(c, piece, 84, 6, 4, 21);
        c.DrawRoundRect(10, 88, 180, 76, 8, 8, Fill(Tone.Ink));
        c.DrawRoundRect(13, 91, 174, 70, 6, 6, Fill(wood));
        Facet(c, wood.Lit(.16f), 13, 100, 100, 100, 62, 138, 13, 138);
        c.DrawRect(13, 138, 174, 23, Fill(wood.Shade(.28f)));
        foreach (float seam in (ReadOnlySpan<float>)[118, 138])
            c.DrawRect(13, seam, 174, 3, Fill(wood.Shade(.55f)));
        foreach (float x in (ReadOnlySpan<float>)[13, 163])
        {
            c.DrawRoundRect(x - 2, 91, 28, 70, 5, 5, Fill(Tone.Ink));
            c.DrawRoundRect(x, 91, 24, 70, 5, 5, Fill(x < 100 ? metal : metal.Shade(.22f)));
            c.DrawCircle(x + 12, 116, 3.5f, Fill(metal.Shade(.55f)));
            c.DrawCircle(x + 12, 148, 3.5f, Fill(metal.Shade(.55f)));
        }
        c.DrawRoundRect(8, 88, 184, 14, 5, 5, Fill(Tone.Ink));
        c.DrawRoundRect(10, 90, 180, 10, 4, 4, Fill(metal.Lit(.4f)));
        piece(c, 20, 152, 20, -20);
        piece(c, 182, 152, 19, 22);
        piece(c, 160, 157, 16, -8);
    }

    static void Plate(SKCanvas c, float x, float y, float width, float height, float radius, SKColor colour)
    {
        c.DrawRoundRect(x - 2.5f, y - 2.5f, width + 5, height + 5, radius + 2, radius + 2, Fill(Tone.Ink));
        c.DrawRoundRect(x, y, width, height, radius, radius, Fill(colour));
        c.DrawRoundRect(x, y + height * .7f, width, height * .3f, radius * .7f, radius * .7f, Fill(colour.Shade(.14f)));
    }
}
