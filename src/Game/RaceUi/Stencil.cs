namespace Kerbstorm;

/// <summary>Art that never changes: painted once into its rectangle, and only copied in every frame after that.</summary>
/// <param name="name">Stencils of one name and size share their picture.</param>
public class Stencil(string name, Action<SKCanvas, SKRect> paint) : Element(name)
{
    readonly Sticker art = new(name, paint);

    protected override void Draw(SKCanvas canvas) => art.Draw(canvas, Area);
}
