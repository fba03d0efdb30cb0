namespace Kerbstorm;

/// <summary>A picture that is painted once for each size and copied from then on.</summary>
/// <param name="name">Stickers of the same name look the same.</param>
public sealed class Sticker(string name, Action<SKCanvas, SKRect> paint) : Picture
{
    const float Overhang = 16; // for outlines, shadows and leaning edges

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        var key = new SpriteKey(name, area.Width, area.Height);
        if (!Sprites.Copy(canvas, key, area.Inset(-Overhang)))
            Make(canvas, key, area);
    }

    void Make(SKCanvas canvas, in SpriteKey key, SKRect area) => Sprites.Make(canvas, key, area.Inset(-Overhang), inside => paint(inside, area));
}
