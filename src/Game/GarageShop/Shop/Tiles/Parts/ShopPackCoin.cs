namespace Kerbstorm;

/// <summary>The coins of a pack, or its diamonds. The amount picks the heap.</summary>
public sealed class ShopPackCoin(bool isDiamonds = false) : PackPart
{
    const int PopularDiamonds = 200, PopularCoins = 150000;

    // Each of the six packs on a shelf has a heap of its own.
    static readonly int[] diamondBounds = [40, 90, 200, 600, 1400];
    static readonly int[] coinBounds = [10000, 35000, 70000, 150000, 400000];

    public ShopPackCoin SetCoinPack(int amount)
    {
        var kind = isDiamonds ? PrizeKind.Diamonds : PrizeKind.Coins;
        string heap = isDiamonds ? $"Diamond{Tier(amount, diamondBounds)}" : $"Coin{Tier(amount, coinBounds)}";
        Prize = new(kind, amount, PackLooks.Named($"Sprites/Shop/{heap}")) { Name = Numbers.Write(amount) };
        Tones = isDiamonds ? TonePair.Diamonds : TonePair.Coins;
        IsPopular = amount == (isDiamonds ? PopularDiamonds : PopularCoins);
        return this;
    }
}
