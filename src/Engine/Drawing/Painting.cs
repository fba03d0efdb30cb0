using SkiaSharp;

namespace Engine;

/// <summary>A picture painted by a function.</summary>
public sealed class Painting(Action<SKCanvas, SKRect> paint) : Picture
{
    public override void Draw(SKCanvas canvas, SKRect area) => paint(canvas, area);
}
