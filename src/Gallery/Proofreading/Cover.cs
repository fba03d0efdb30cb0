using System.Reflection;

namespace Kerbstorm;

/// <summary>A veil, ground, panel or bar: what lies behind it is not to be read there.</summary>
sealed class Cover(int order, Proof.Drawn drawn)
{
    const int Grain = 8; // units to a pixel of the shape
    const byte LeastVeil = 100;

    readonly Lazy<SKBitmap> shape = new(() => Paint(drawn.Element));

    /// <summary>A button or a picture in front of a text is a flaw, and hides nothing.</summary>
    public static bool Is(Element element) =>
        element is (Backdrop or { Solid: true }) and not Pressable && PainterOf(element).DeclaringType != typeof(Element);

    /// <summary>An awning is as large as the window, but hides only its upper edge.</summary>
    public bool Hides(int other, SKRect box)
    {
        if (other >= order || !drawn.Box.Contains(box.MidX, box.MidY))
            return false;
        return drawn.Element is not Backdrop || IsPaintedAt(box.MidX, box.MidY);
    }

    bool IsPaintedAt(float x, float y)
    {
        float across = (x - drawn.Box.Left) / drawn.Box.Width;
        float down = (y - drawn.Box.Top) / drawn.Box.Height;
        var colour = shape.Value.GetPixel((int)(across * shape.Value.Width), (int)(down * shape.Value.Height));
        return colour.Alpha >= LeastVeil;
    }

    static SKBitmap Paint(Element element)
    {
        var shape = new SKBitmap((int)element.Size.X / Grain, (int)element.Size.Y / Grain);
        using var canvas = new SKCanvas(shape);
        canvas.Scale(1f / Grain);
        PainterOf(element).Invoke(element, [canvas]);
        return shape;
    }

    static MethodInfo PainterOf(Element element) =>
        element.GetType().GetMethod("Draw", BindingFlags.Instance | BindingFlags.NonPublic, [typeof(SKCanvas)])!;
}
