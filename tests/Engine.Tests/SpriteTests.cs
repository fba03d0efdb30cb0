using SkiaSharp;

namespace Tests;

public class SpriteTests : GameTest
{
    const int ManyScreens = 40;

    static readonly SKRect screen = new(0, 0, 720, 1280);

    [Fact]
    public void A_flood_of_art_pushes_out_the_oldest_and_spares_what_is_still_shown()
    {
        Canvas.Resize(720, 1280);
        using var canvas = new SKNoDrawCanvas(720, 1280);
        var painted = new List<int>();

        for (int passing = 1; passing <= ManyScreens; passing++)
        {
            Draw(0);
            Draw(passing);
            Host.Advance(0);
        }
        Draw(ManyScreens);
        Draw(1);

        Assert.Equal([.. Enumerable.Range(0, ManyScreens + 1), 1], painted);

        void Draw(int number)
        {
            var key = new SpriteKey(this, screen.Width, Variant: number);
            if (!Sprites.Copy(canvas, key, screen))
                Sprites.Make(canvas, key, screen, _ => painted.Add(number));
        }
    }
}
