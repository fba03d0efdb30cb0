namespace Kerbstorm;

public sealed class InputBox : TextField
{
    public InputBox()
    {
        Size = new(400, 68);
        Style = Kerbstorm.Style.Strong;
        Marking = Tone.Second.Fade(.7f);
    }

    protected override void Draw(SKCanvas canvas)
    {
        Pieces.Well(canvas, Area, Radius.Piece);
        if (IsFocused)
            canvas.DrawRoundRect(Area.Inset(1), Radius.Piece, Radius.Piece, Brush.Line(Tone.Action, 3));
        base.Draw(canvas);
    }
}
