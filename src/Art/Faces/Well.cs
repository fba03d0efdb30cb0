namespace Kerbstorm;

/// <summary>Sunk: empty slots, amounts, what is only to be read.</summary>
public class Well : Element
{
    protected override void Draw(SKCanvas canvas) => Pieces.Well(canvas, Area, Radius.Piece);
}
