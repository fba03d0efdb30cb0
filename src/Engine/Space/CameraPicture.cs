using SkiaSharp;

namespace Engine;

/// <summary>
/// What a camera sees, as a picture for the interface: a car on a card, the stage of the menu. The window draws it only
/// while somebody shows it, in the size in which it is shown. Without a window it stays empty.
/// </summary>
public sealed class CameraPicture : Picture
{
    /// <summary>Taken once and kept while its size stays, for things that do not move.</summary>
    public bool Still { get; init; }

    /// <summary>It is about to be shown, so many canvas units large. Without this notice its first frame is empty.</summary>
    public void Expect(Vector2 size)
    {
        LastShown = Time.Frame;
        ShownSize = size * Canvas.PixelsPerUnit;
    }

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        Expect(new(area.Width, area.Height));
        if (Image != null)
            canvas.DrawImage(Image, area, new SKSamplingOptions(SKFilterMode.Linear));
    }

    public SKImage? Image { get; set; }
    public int LastShown { get; private set; } = -1;
    /// <summary>In pixels of the window.</summary>
    public Vector2 ShownSize { get; private set; }
}
