using static Engine.Brush;

namespace Kerbstorm;

/// <summary>One chest shape, told apart by metal, wood and emblem. Drawn on a 100 × 92 grid.</summary>
public static class Chests
{
    readonly record struct Skin(SKColor Wood, SKColor Metal, Icon Emblem);

    static Skin Of(ChestType kind) => kind switch
    {
        ChestType.Bronze => new(Tone.Hex(0x9A5A34), Tone.Hex(0xF2A268), Icons.Star),
        ChestType.Silver => new(Tone.Hex(0x4A6FC8), Tone.Hex(0xDCE6FF), Icons.Star),
        ChestType.Gold => new(Tone.Hex(0xC23B4E), Tone.Coin, Icons.Star),
        ChestType.Platinum => new(Tone.Hex(0x7A35D8), Tone.Hex(0x8FF1FF), Icons.Diamond),
        ChestType.RaceChest => new(Tone.Hex(0x2E3B86), Tone.Hex(0xFFFFFF), Icons.Race),
        ChestType.KeyChest => new(Tone.Hex(0x14876B), Tone.Hex(0xFFD85A), Icons.Key),
        ChestType.TutorialChest => new(Tone.Hex(0xE8352E), Tone.Hex(0xC8D3FF), Icons.Settings),
        _ => new(Tone.Vip, Tone.Hex(0xFFE58A), Icons.Gift),
    };

    public static Picture Picture(ChestType kind, bool open = false) => new Painting((canvas, area) => Draw(canvas, kind, area.MidX, area.Bottom, area.Width, open));

    public static void Draw(SKCanvas c, ChestType kind, float cx, float bottom, float width, bool open = false)
    {
        var key = new SpriteKey(typeof(Chests), width, Variant: (int)kind * 2 + (open ? 1 : 0));
        var area = Rects.Box(cx - width * .56f, bottom - width * .95f, width * 1.12f, width * 1.02f);
        if (!Sprites.Copy(c, key, area))
            Make(c, key, area, kind, cx, bottom, width, open);
    }

    static void Make(SKCanvas canvas, in SpriteKey key, SKRect area,
        ChestType kind, float cx, float bottom, float width, bool open) => Sprites.Make(canvas, key, area, c =>
    {
        var (wood, metal, emblem) = Of(kind);
        c.Save();
        c.Translate(cx - width / 2, bottom - width * .92f);
        c.Scale(width / 100);
        c.DrawOval(50, 88, 52, 9, Brush.Fill(Tone.Ink.Fade(.45f)));
        if (open)
            Lid(c, wood, metal, -13, .62f, inside: true);
        else
            Lid(c, wood, metal, 0, 1, inside: false);

        // Box: front, its lower shadow, corner posts, rail.
        Facet(c, 2.2f, Tone.Ink, 2, 38, 98, 38, 94, 91, 6, 91);
        Facet(c, 2.2f, wood, 6, 42, 94, 42, 90.5f, 87, 9.5f, 87);
        Facet(c, 2.2f, wood.Shade(.3f), 7.5f, 70, 92.5f, 70, 90.5f, 87, 9.5f, 87);
        Facet(c, 2.2f, wood.Lit(.14f), 6, 42, 50, 42, 22, 70, 8, 70);
        Facet(c, 2.2f, metal, 6, 42, 20, 42, 22, 87, 9.5f, 87);
        Facet(c, 2.2f, metal.Shade(.28f), 80, 42, 94, 42, 90.5f, 87, 78, 87);
        if (open)
        {
            Facet(c, 2.2f, Tone.Ink, 4, 32, 96, 32, 98, 46, 2, 46);
            Facet(c, 2.2f, Tone.Hex(0xFFF3B8), 9, 35, 91, 35, 92, 42, 8, 42);
        }
        else
        {
            Facet(c, 2.2f, metal.Lit(.25f), 5, 40, 95, 40, 94.5f, 47, 5.5f, 47);
        }
        // Lock plate.
        Facet(c, 2.2f, Tone.Ink, 32, 36, 68, 36, 72, 56, 50, 76, 28, 56);
        Facet(c, 2.2f, metal, 35, 39, 65, 39, 68.5f, 55, 50, 72, 31.5f, 55);
        Facet(c, 2.2f, metal.Shade(.25f), 50, 39, 65, 39, 68.5f, 55, 50, 72);
        emblem.Draw(c, 50, 53, 21);
        c.Restore();
    });

    static void Lid(SKCanvas c, SKColor wood, SKColor metal, float dy, float squash, bool inside)
    {
        c.Save();
        c.Translate(0, 42 + dy + (inside ? 4 : 0));
        c.Scale(1, squash);
        c.Translate(0, -42);
        Facet(c, 2.2f, Tone.Ink, 14, 3, 86, 3, 99, 22, 98, 46, 2, 46, 1, 22);
        if (inside)
        {
            Facet(c, 2.2f, wood.Shade(.45f), 16, 7, 84, 7, 95, 23, 94, 42, 6, 42, 5, 23);
            Facet(c, 2.2f, wood.Shade(.65f), 24, 14, 76, 14, 84, 26, 84, 42, 16, 42, 16, 26);
            c.Restore();
            return;
        }
        Facet(c, 2.2f, wood.Lit(.26f), 16, 7, 84, 7, 95, 23, 5, 23);
        Facet(c, 2.2f, wood.Lit(.05f), 5, 23, 95, 23, 94, 42, 6, 42);
        Facet(c, 2.2f, metal.Lit(.45f), 16, 7, 27, 7, 19, 23, 5, 23);
        Facet(c, 2.2f, metal.Lit(.1f), 5, 23, 19, 23, 20, 42, 6, 42);
        Facet(c, 2.2f, metal.Lit(.2f), 73, 7, 84, 7, 95, 23, 81, 23);
        Facet(c, 2.2f, metal.Shade(.2f), 81, 23, 95, 23, 94, 42, 80, 42);
        c.Restore();
    }
}
