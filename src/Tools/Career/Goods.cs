namespace Tools;

/// <summary>Amounts of what can be won and paid, by name.</summary>
sealed class Goods : Dictionary<string, int>
{
    public const string Coins = "coins", Diamonds = "diamonds", Trophies = "trophies", Stars = "stars", MissionKeys = "mission keys";
    public const string InstantBoosters = "instant boosters", Launches = "launches", Races = "races towards a chest";

    public static string CardsOf(string id) => $"cards of {id}";
    public static string ChestsOf(ChestType kind) => $"{kind} chests";

    public static Goods In(LootData chest)
    {
        var content = new Goods { [Coins] = chest.giftCoin + chest.extraCoin, [Diamonds] = chest.giftDiamond };
        foreach (var cards in chest.lootCollectableCar.lootObjects.Concat(chest.lootCollectableBooster.lootObjects))
            content.With(CardsOf(cards.collectableId), cards.collectAmount);
        return content;
    }

    public static Goods In(DailyRewardData slot) => new Goods { [Coins] = slot.coin, [Diamonds] = slot.diamond }.WithChests(slot.chests);

    public Goods With(string what, int amount)
    {
        this[what] = this.GetValueOrDefault(what) + amount;
        return this;
    }

    public Goods With(Goods more)
    {
        foreach (var (what, amount) in more)
            With(what, amount);
        return this;
    }

    public Goods WithCards(IEnumerable<SeriazablePair<string, int>> all)
    {
        foreach (var cards in all)
            With(CardsOf(cards.key), cards.value);
        return this;
    }

    public Goods WithChests(IEnumerable<SeriazablePair<ChestType, int>> all)
    {
        foreach (var chests in all)
            With(ChestsOf(chests.key), chests.value);
        return this;
    }

    public override string ToString() => string.Join(", ", this.Where(good => good.Value != 0).Select(good => $"{good.Value} {good.Key}"));
}
