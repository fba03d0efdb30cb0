namespace Kerbstorm;

/// <summary>One coin on its way between two places of the canvas. It is gone when it has landed.</summary>
public sealed class FlyingCoin(Vector2 from, Vector2 to, float seconds) : Image(Icons.Coin)
{
    protected override Vector2 Measure(Vector2 room) => new(72);

    protected override void OnShown()
    {
        Place = from;
        TiltBy(new(0, 360), seconds);
        MoveTo(to, seconds).Ease(Ease.InQuad).OnDone(Land);
    }

    void Land()
    {
        Parent?.Add(new LandingSpark(to, Icons.Butter));
        Cue.Play("cash_tick");
        Destroy();
    }
}
