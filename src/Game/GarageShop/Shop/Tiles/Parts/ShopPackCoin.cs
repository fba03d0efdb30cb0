namespace Kerbstorm;

/// <summary>The coins of a pack, or its diamonds. The amount picks the heap.</summary>
public sealed class ShopPackCoin(bool isDiamonds = false) : PackPart
{
    const int PopularDiamonds = 200, PopularCoins = 150000;

    static readonly int[] diamondBounds = [200, 600, 1400, 3000, 8000];
    static readonly int[] coinBounds = [10000, 30000, 70000, 150000, 400000];

    public ShopPackCoin SetCoinPack(int amount)
    {
        var kind = isDiamonds ? PrizeKind.Diamonds : PrizeKind.Coins;
        string heap = isDiamonds ? $"Diamond{Tier(amount, diamondBounds)}" : $"Coin{Tier(amount, coinBounds)}";
        Prize = new(kind, amount, PackLooks.Named($"Sprites/Shop/{heap}")) { Name = PackLooks.Spaced(amount) };
        Tones = isDiamonds ? TonePair.Diamonds : TonePair.Coins;
        IsPopular = amount == (isDiamonds ? PopularDiamonds : PopularCoins);
        return this;
    }
}
