namespace Kerbstorm;

/// <summary>A picture with rounded corners, such as a landscape on a card. The picture must not move: it is painted once.</summary>
public sealed class Framed : Image
{
    protected override void Draw(SKCanvas canvas)
    {
        if (Picture == null)
            return;
        var key = new SpriteKey(Picture, Area.Width, Area.Height, Radius: Radius.Piece);
        if (!Sprites.Copy(canvas, key, Area))
            Make(canvas, key, Picture);
    }

    void Make(SKCanvas canvas, in SpriteKey key, Picture picture) => Sprites.Make(canvas, key, Area, inside =>
    {
        using var frame = new SKRoundRect(Area, Radius.Piece);
        inside.ClipRoundRect(frame, antialias: true);
        picture.Draw(inside, Area);
    });
}
