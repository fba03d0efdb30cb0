namespace Kerbstorm;

/// <summary>The coins of a pack, or its diamonds. The amount picks the picture.</summary>
public sealed class ShopPackCoin(bool isDiamonds = false) : PackPart
{
    const int PopularDiamonds = 200, PopularCoins = 150000;

    // Each of the six packs on a shelf has a picture of its own.
    static readonly int[] diamondBounds = [40, 90, 200, 600, 1400];
    static readonly int[] coinBounds = [10000, 35000, 70000, 150000, 400000];

    /// <param name="isBundled">They come with other things, so they are a plain heap: a chest of coins beside a chest would mislead.</param>
    public ShopPackCoin SetCoinPack(int amount, bool isBundled = false)
    {
        var kind = isDiamonds ? PrizeKind.Diamonds : PrizeKind.Coins;
        int tier = Tier(amount, isDiamonds ? diamondBounds : coinBounds);
        var picture = isBundled ? Heap(tier - 1) : PackLooks.Named($"Sprites/Shop/{(isDiamonds ? "Diamond" : "Coin")}{tier}");
        Prize = new(kind, amount, picture) { Name = Numbers.Write(amount) };
        Tones = isDiamonds ? TonePair.Diamonds : TonePair.Coins;
        IsPopular = amount == (isDiamonds ? PopularDiamonds : PopularCoins);
        return this;
    }

    Picture Heap(int size) => isDiamonds ? Heaps.Diamonds(size) : Heaps.Coins(size);
}
