namespace Kerbstorm;

/// <summary>What the pieces of the race screen share. They stand on flat plates of ink, so that the road stays in view.</summary>
public static class Hud
{
    /// <summary>Opaque: a chequered gantry that shines through makes small letters unreadable.</summary>
    public static readonly SKColor Shade = Tone.Night;

    public static RaceEntity? Race => GameController.RaceEntity as RaceEntity;

    /// <summary>"+1.05".</summary>
    public static string Gap(float seconds) => $"+{Numbers.Write(Math.Max(0, seconds), decimals: 2)}";

    public static void Plate(SKCanvas canvas, SKRect area, SKColor colour, float radius, float lean = Depth.Lean)
    {
        var key = new SpriteKey("hud plate", area.Width, area.Height, colour, radius, lean);
        var room = area.Inset(-1 - area.Height * lean / 2);
        if (!Sprites.Copy(canvas, key, room))
            MakePlate(canvas, key, room, area);
    }

    static void MakePlate(SKCanvas canvas, SpriteKey key, SKRect room, SKRect area) =>
        Sprites.Make(canvas, key, room, sprite => Brush.Slab(sprite, area, key.Radius, key.Lean, Brush.Fill(key.Colour)));
}
