namespace Kerbstorm;

/// <summary>What one place in a tournament pays, at the end of its row.</summary>
public sealed class PrizeRibbon : Element
{
    public PrizeRibbon() => Size = new(PrizeStrip.Wide, 52);

    public void SetPrizes(Prize prize)
    {
        DestroyChildren();
        Add(new PrizeStrip(Parts(prize)));
    }

    /// <summary>Coins, diamonds and chests, as far as there are any.</summary>
    public static IEnumerable<ShownPrize> Parts(Prize prize)
    {
        if (prize.coinAmount > 0)
            yield return ShownPrize.Coins(prize.coinAmount);
        if (prize.diamoundAmount > 0)
            yield return ShownPrize.Diamonds(prize.diamoundAmount);
        if (prize.lootAmount > 0)
            yield return ShownPrize.Chest(LootProfile.KindNamed(prize.lootType), prize.lootAmount);
    }
}
