namespace Kerbstorm;

/// <summary>Asks for a swipe: a glove that shows it, arrows, and the keys that do the same.</summary>
public sealed class SwipeSign : Element
{
    const float Period = 1.1f, Reach = 150, ArrowsY = 150;

    readonly int[] sides;
    readonly Image glove = new(Showpieces.Glove) { Top = ArrowsY - 6, Size = new(120, 158) };

    public SwipeSign(string words, bool left, bool right)
    {
        sides = left && right ? [-1, 1] : [left ? -1 : 1];
        Active = false;
        KeepsDirection = true;
        Bottom = 20;
        Size = new(680, 310);
        Children =
        [
            new Lettering(words, Style.Hero with { Size = 60 }) { Left = 0, Right = 0, Top = 0, Height = 80 },
            .. sides.Select(side => new KeyCap(side < 0 ? "A" : "D") { Top = ArrowsY - 20, Offset = new(side * 270, 0), Scale = new(1.5f) }),
            glove,
        ];
    }

    protected override void OnShown()
    {
        this.PopUp();
        Cue.Play("trophy_tick");
    }

    protected override void OnFrame()
    {
        double turns = Time.RealNow / Period;
        float share = (float)(turns % 1), start = sides.Length == 1 ? -Reach : 0;
        glove.Offset = new(sides[(int)turns % sides.Length] * float.Lerp(start, Reach, Ease.InOutCubic(share)), 0);
        glove.Opacity = Math.Min(1, 5 * MathF.Sin(share * MathF.PI));
    }

    protected override void Draw(SKCanvas canvas)
    {
        foreach (int side in sides)
            for (int i = sides.Length == 1 ? -3 : 1; i <= 3; i++)
                Chevron(canvas, Area.MidX + side * i * 58, side);
    }

    static void Chevron(SKCanvas canvas, float x, int side)
    {
        foreach (var (colour, width) in new[] { (Tone.Ink, 22f), (Tone.Action, 13f) })
            for (int arm = -1; arm <= 1; arm += 2)
                canvas.DrawLine(x - side * 12, ArrowsY + arm * 26, x + side * 12, ArrowsY, Brush.Line(colour, width));
    }
}
