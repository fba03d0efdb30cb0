namespace Tools;

/// <summary>What the shop costs in the real window, in milliseconds.</summary>
static class ShopFigures
{
    const float FrameLength = 1 / 60f;

    public static IEnumerable<(string, double)> Measure(Window window)
    {
        using var session = PlayedMenu.Open(new());
        FrameTimes.Of(180, () => window.Frame(FrameLength)); // the hub stands, the shelves are filled
        var menu = MenuController.Instance;
        var shop = menu.Screen<ShopScreen>();
        var opening = FrameTimes.Of(30, () =>
        {
            menu.OpenScreen(shop);
            window.Frame(FrameLength);
        });
        yield return ("shopOpenMs", opening.Below(1));

        shop.OnPressedMoreButton();
        var list = shop.Below<ScrollView>()!;
        var scrolling = FrameTimes.Of(240, () =>
        {
            list.Position += 16;
            window.Frame(FrameLength);
        });
        yield return ("shopScrollFramesPerSecond", scrolling.PerSecond);
    }
}
