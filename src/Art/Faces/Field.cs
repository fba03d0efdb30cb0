namespace Kerbstorm;

/// <summary>The quiet ground of every menu screen.</summary>
public sealed class Field : Backdrop
{
    protected override void Draw(SKCanvas canvas) => Scenery.Field(canvas, Area);
}
