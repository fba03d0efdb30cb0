namespace Kerbstorm;

public partial class LootOpenedScreen
{
    /// <summary>One gift on a card. It holds one of these things.</summary>
    public sealed class LootDataAdGift
    {
        public int diamond, coin, instantBooster, perfectLaunch;
        /// <summary>Its id, and how many cards.</summary>
        public SeriazablePair<string, int> booster = new("", 0), car = new("", 0);

        /// <param name="held">Cards of the same kind that come with it. It shows them too, and its bar counts them once.</param>
        public LootCardView MakeCard(int held = 0) => this switch
        {
            { coin: > 0 } => LootCards.Of(new LootCoinView(), coin),
            { booster.value: > 0 } => LootCards.OfBooster(new(booster.key, booster.value + held)),
            { car.value: > 0 } => LootCards.OfCar(new(car.key, car.value + held)),
            { instantBooster: > 0 } => LootCards.Of(LootCoinView.ForInstantBoosters(), instantBooster),
            { perfectLaunch: > 0 } => LootCards.Of(LootCoinView.ForPerfectLaunches(), perfectLaunch),
            _ => LootCards.Of(LootCoinView.ForDiamonds(), diamond),
        };
    }
}
