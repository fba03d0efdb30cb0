namespace Kerbstorm;

/// <summary>
/// The cards of the trophy road. What one car or booster has no room for goes to the others, and what none has room for
/// is paid in coins.
/// </summary>
partial class RegimeProfile
{
    /// <summary>For one car out of one gift.</summary>
    const int MostCards = 100;

    /// <summary>Not the car of the welcome chest, nor the first card of one that is bought or won from a boss.</summary>
    internal static List<PlayerCarData> CarsThatLuckBrings() => GameData.AllPlayerCarData
        .FindAll(car => car.carId != LootProfile.WelcomeChestCarId && (car.isCollected || !car.isBosCar && !car.isPlayerBossCar));

    // Each of these answers how many cards are left.

    static int GiveCards(CarPreset? car, int count, CollectableGiftMessageEvent shown)
    {
        if (car == null)
            return 0;
        int left = PassOn(count, [PlayerProfile.GetPlayerCarData(car.m_CarId)], shown);
        return GiveToAnyCars(car.carRarity, left, shown);
    }

    static int GiveCards(BoosterPreset? booster, int count, CollectableGiftMessageEvent shown)
    {
        if (booster == null)
            return 0;
        int left = PassOn(count, [PlayerProfile.GetPlayerAbilityData(booster.AbilityId)], shown);
        return GiveToAnyBoosters(left, shown);
    }

    static int GiveToAnyCars(CarRarity rarity, int count, CollectableGiftMessageEvent shown) =>
        PassOn(count, CarsThatLuckBrings().FindAll(car => car.CarRarity == rarity).ShakeElements(), shown);

    /// <summary>Only to those that the player has. Who got none of this gift yet comes first.</summary>
    static int GiveToAnyBoosters(int count, CollectableGiftMessageEvent shown)
    {
        var owned = GameData.AllPlayerAbilityDatas.FindAll(booster => booster.isCollected).ShakeElements();
        return PassOn(count, owned.OrderBy(booster => shown.boostersPairs.Exists(cards => cards.key == booster.boosterID)), shown);
    }

    static int PassOn(int count, IEnumerable<PlayerCarData> cars, CollectableGiftMessageEvent shown) => PassOn(
        count,
        cars,
        car => Math.Min(MostCards, GameData.GetMaximumCollectableAmountOfCarCard(car.CarRarity) - car.carCollectedAmount),
        (car, share) =>
        {
            Handout.Cards(car, share, "progress");
            Note(shown.carCardsPairs, car.carId, share);
        });

    static int PassOn(int count, IEnumerable<PlayerBoosterData> boosters, CollectableGiftMessageEvent shown) => PassOn(
        count,
        boosters,
        booster => GameData.GetBoosterMaximumCollectableCount() - booster.abilityCollected,
        (booster, share) =>
        {
            Handout.Cards(booster, share, "progress");
            Note(shown.boostersPairs, booster.boosterID, share);
        });

    static int PassOn<T>(int count, IEnumerable<T> takers, Func<T, int> room, Action<T, int> give)
    {
        foreach (var taker in takers)
        {
            int share = Math.Min(count, room(taker));
            if (share < 1)
                continue;
            give(taker, share);
            count -= share;
        }
        return count;
    }

    static void Note(List<SeriazablePair<string, int>> given, string id, int count)
    {
        if (given.Find(cards => cards.key == id) is { } earlier)
            earlier.value += count;
        else
            given.Add(new(id, count));
    }

    /// <summary>As many as the lucky wheel gives in place of cards.</summary>
    static void GiveCoinsForCards(CollectableGiftMessageEvent shown)
    {
        shown.coinAmount = GameData.GetLootCoin(PlayerProfile.Coin);
        Handout.Coins(shown.coinAmount, "progess");
    }
}
