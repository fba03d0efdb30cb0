namespace Kerbstorm;

/// <summary>What can be promised of each of some filled chests: as much as the poorest of them holds.</summary>
/// <param name="Rarity">Of its best car cards.</param>
/// <param name="Count">Of that rarity; half of them when they are many.</param>
/// <param name="Total">All its car cards.</param>
public sealed record ChestPromise(CarRarity Rarity, int Count, int Total)
{
    const int MostPromisedInFull = 4;

    /// <summary>None when one of them holds no car card.</summary>
    public static ChestPromise? Of(IEnumerable<LootData> chests)
    {
        var each = chests.Select(Of).ToList();
        if (each.Count == 0 || each.Contains(null))
            return null;
        var poorest = each.MinBy(promise => (promise!.Rarity, promise.Count))!;
        return poorest with { Total = each.Min(promise => promise!.Total) };
    }

    /// <summary>From 1 for the rarest to 4.</summary>
    static int GetRarityScore(CarRarity rarity) => 1 + (CarRarity.Legend - rarity);

    static ChestPromise? Of(LootData chest)
    {
        var cards = chest.lootCollectableCar.lootObjects;
        var best = cards
            .GroupBy(card => GameData.GetCar(card.collectableId).carRarity, card => card.collectAmount)
            .MinBy(rarity => GetRarityScore(rarity.Key));
        if (best == null)
            return null;
        int count = best.Sum();
        return new(best.Key, count > MostPromisedInFull ? count / 2 : count, cards.Sum(card => card.collectAmount));
    }
}
