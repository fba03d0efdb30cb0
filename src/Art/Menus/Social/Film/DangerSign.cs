namespace Kerbstorm;

/// <summary>Warns of something on the road ahead.</summary>
public sealed class DangerSign : Element
{
    public DangerSign(Picture danger)
    {
        Active = false;
        Size = new(110);
        Children = [new Image(danger) { Size = new(76) }];
    }

    protected override void OnShown()
    {
        Cue.Play("mine_beep");
        ScaleTo(1.2f, .2f).BackAndForth().RealTime();
    }

    protected override void Draw(SKCanvas canvas)
    {
        float x = Area.MidX, radius = Area.Width / 2;
        Brush.Facet(canvas, Tone.Negative, x - 26, 8, x + 26, 8, x, -30);
        canvas.DrawCircle(x, Area.MidY, radius, Brush.Fill(Tone.Negative));
        canvas.DrawCircle(x, Area.MidY, radius - 9, Brush.Fill(Tone.Paper));
    }
}
