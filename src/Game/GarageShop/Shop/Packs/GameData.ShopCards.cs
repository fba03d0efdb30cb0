namespace Kerbstorm;

/// <summary>What a pack of cards gives: only cards of something that the player has, and that has room for them.</summary>
static partial class GameData
{
    public static void GiveShopCards(LocalCarDatas localCarDatas, Action? gived, Action? notGived)
    {
        var gift = localCarDatas switch
        {
            { randomBoosterCount: > 0 and var count } => GiveBoosterCards(count),
            { randomCarCardCount: > 0 and var count } =>
                GiveCarCards(AllPlayerCarData.Where(car => car.isCollected).ShakeElements(), count),
            { selectedCarCardCount: > 0 and var count } =>
                GiveCarCards(AllPlayerCarData.FindAll(car => car.carId == RegimeUI.currentCarId), count),
            _ => null,
        };
        if (gift == null)
        {
            notGived.SafeInvoke();
            return;
        }
        gift.rewardType = "SHOP";
        Handout.Tell(gift);
        gived.SafeInvoke();
    }

    static CollectableGiftMessageEvent? GiveBoosterCards(int count)
    {
        var held = AllPlayerAbilityDatas.Where(booster => booster.isCollected).ShakeElements();
        if (held.Find(booster => GetBoosterMaximumCollectableCount() - booster.abilityCollected >= count) is not { } taker)
            return null;
        Handout.Cards(taker, count);
        return new() { boostersPairs = [new(taker.boosterID, count)] };
    }

    static CollectableGiftMessageEvent? GiveCarCards(List<PlayerCarData> cars, int count)
    {
        if (cars.Find(car => GetMaximumCollectableAmountOfCarCard(car.CarRarity) - car.carCollectedAmount >= count) is not { } taker)
            return null;
        Handout.Cards(taker, count);
        return new() { carCardsPairs = [new(taker.carId, count)] };
    }
}
