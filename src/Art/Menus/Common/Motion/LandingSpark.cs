namespace Kerbstorm;

/// <summary>Where something has landed: a ring of short rays that widens and fades, and is then gone.</summary>
public sealed class LandingSpark(Vector2 place, SKColor colour) : Element
{
    const int RayCount = 8;
    const float Seconds = .35f, Reach = 62;

    readonly float turn = Whim.Between(0, MathF.Tau);
    float age;

    protected override Vector2 Measure(Vector2 room) => new(Reach * 2);

    protected override void OnShown()
    {
        Place = place;
        Tween.Value(this, 0, 1, Seconds, share => age = share).OnDone(Destroy);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var middle = new Vector2(Area.MidX, Area.MidY);
        var pen = Brush.Line(colour.Fade(1 - age * age), 2 + 6 * (1 - age));
        for (int i = 0; i < RayCount; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / RayCount);
            var from = middle + new Vector2(cos, sin) * Reach * (.2f + .75f * age);
            var to = middle + new Vector2(cos, sin) * Reach * (.5f + .5f * age);
            canvas.DrawLine(from.X, from.Y, to.X, to.Y, pen);
        }
    }
}
