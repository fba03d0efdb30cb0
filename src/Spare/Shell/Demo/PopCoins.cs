namespace Kerbstorm;

/// <summary>What the demo shop has sold bursts out of the middle and flies to its counter.</summary>
public sealed class PopCoins : Element
{
    const int MostCoins = 15, MostGems = 8;
    const float Spread = 100, DriftSpeed = 200, FlightSpeed = 800, Stagger = .05f;

    Sequence? running;

    public PopCoins() => Solid = true;

    public void AddCoins(int amount, Vector2 target) => Start(Icons.Coin, amount, MostCoins, 1, target);

    public void AddGems(int amount, Vector2 target) => Start(Icons.Diamond, amount, MostGems, .5f, target);

    protected override void OnHidden() => DestroyChildren();

    void Start(Picture picture, int amount, int most, float wait, Vector2 target)
    {
        if (running is { Ended: false })
            return;
        var coins = Enumerable.Range(0, Math.Min(amount, most)).Select(_ => Add(new moveCoins(picture))).ToList();
        foreach (var coin in coins)
            coin.MoveAt(
                coin.Place + Vector2.Transform(new(Dice.Between(0, Spread), 0), Matrix3x2.CreateRotation(Dice.Between(0, MathF.Tau))),
                DriftSpeed);
        Add(new Lettering($"+{amount}", Style.Title) { Components = [new destroyAfterTime()] });
        running = Run(Send(coins, wait, target));
    }

    static IEnumerator<Wait> Send(List<moveCoins> coins, float wait, Vector2 target)
    {
        yield return wait;
        foreach (var coin in Enumerable.Reverse(coins))
        {
            coin.MoveAt(target, FlightSpeed).OnDone(coin.Destroy);
            yield return Stagger;
        }
    }
}
