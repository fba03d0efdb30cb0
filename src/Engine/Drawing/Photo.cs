using SkiaSharp;

namespace Engine;

/// <summary>A picture made of pixels.</summary>
/// <param name="middle">Only this part of it stretches; corners keep their size, for frames and bubbles of any size.</param>
public sealed class Photo(SKImage image, SKRectI? middle = null) : Picture
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    static readonly SKPaint plain = new() { IsAntialias = true };

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        if (middle is { } stretched)
            canvas.DrawImageNinePatch(image, stretched, area, SKFilterMode.Linear, plain);
        else
            canvas.DrawImage(image, area, smooth, plain);
    }
}
