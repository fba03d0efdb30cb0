namespace Kerbstorm;

/// <summary>A few coins that fly across the menu. They are only a show.</summary>
public sealed class CoinAnimator : Element
{
    const float LastLanding = .3f;

    /// <summary>The coin counter. Without it no coin is shown.</summary>
    public Element? ribbonCoinTargetTransfomr;

    /// <summary>To the coin counter.</summary>
    public void MakeAnimation(Vector2 position, Action? completed = null)
    {
        const float Seconds = 2;
        if (ribbonCoinTargetTransfomr is { } counter)
            Run(Send(position, () => counter.Place, Seconds, period: .6f, flight: .3f));
        After(LastLanding + (ribbonCoinTargetTransfomr == null ? 0 : Seconds), () => completed?.Invoke());
    }

    public void MakeAnimation(Vector2 from, Vector2 to)
    {
        if (ribbonCoinTargetTransfomr != null)
            Run(Send(from, () => to, seconds: 1, period: .3f, flight: .2f));
    }

    IEnumerator<Wait> Send(Vector2 from, Func<Vector2> to, float seconds, float period, float flight)
    {
        for (float sent = period; sent <= seconds; sent += period)
        {
            yield return period;
            Add(new FlyingCoin(from, to(), flight));
        }
    }
}
