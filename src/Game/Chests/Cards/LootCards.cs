namespace Kerbstorm;

/// <summary>Filled cards for rewards that are not granted yet.</summary>
public static class LootCards
{
    public static LootCardView Of(LootCoinView card, int amount)
    {
        card.SetFast(amount);
        return card;
    }

    public static LootCardView OfBooster(LootObject cards, int extra = 0)
    {
        var card = new LootBoosterView();
        card.SetFast(cards, extra);
        return card;
    }

    public static LootCardView OfCar(LootObject cards, int extra = 0)
    {
        var card = new LootCarView();
        card.SetFastCarView(cards, extra);
        return card;
    }
}
