namespace Kerbstorm;

/// <summary>Coins that turn into diamonds.</summary>
public static class SwapArt
{
    public static Picture Picture { get; } = new Painting((canvas, area) =>
    {
        float side = area.Height * .8f, apart = area.Width * .47f;
        Heaps.Coins(2).Draw(canvas, Rects.Around(area.MidX - apart, area.MidY, side * 1.15f, side));
        Heaps.Diamonds(0).Draw(canvas, Rects.Around(area.MidX + apart, area.MidY, side * 1.15f, side));
        MenuIcons.Swap.Draw(canvas, Rects.Around(area.MidX, area.MidY, side * .42f, side * .42f));
    });
}
