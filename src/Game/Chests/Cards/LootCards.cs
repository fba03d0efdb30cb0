namespace Kerbstorm;

/// <summary>Filled cards for rewards that are not granted yet.</summary>
public static class LootCards
{
    public static LootCardView Of(LootCoinView card, int amount)
    {
        card.SetFast(amount);
        return card;
    }

    public static LootCardView OfBooster(LootObject cards)
    {
        var card = new LootBoosterView();
        card.SetFast(cards, extra: 0);
        return card;
    }

    public static LootCardView OfCar(LootObject cards)
    {
        var card = new LootCarView();
        card.SetFastCarView(cards, extra: 0);
        return card;
    }
}
