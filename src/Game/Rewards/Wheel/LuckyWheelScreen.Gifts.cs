namespace Kerbstorm;

/// <summary>What lies on the wheel, and how it is granted.</summary>
public sealed partial class LuckyWheelScreen
{
    const int BoosterCardsSegment = 4, ChestSegment = 6, MostBoosterCards = 2;
    const string Context = "luckyWheel", RewardType = "LUCKY WHEEL";

    /// <summary>Cards of the first booster that has room for them; coins if none has.</summary>
    public static LuckyWheelGiftData GetRandomBoosterRTPair()
    {
        int level = GameData.StreetLevel;
        int most = GameData.GetBoosterMaximumCollectableCount();
        var owned = GameData.AllPlayerAbilityDatas.FindAll(booster => booster.isCollected && booster.collectableLevel <= level);
        for (int cards = MostBoosterCards; cards > 0; cards--)
            if (owned.Find(booster => most - booster.abilityCollected >= cards) is { } lucky)
                return new() { randomBoosterCardAmounts = [new(lucky.boosterID, cards)] };
        return new() { coin = GameData.GetLootJustWithCoin().giftCoin };
    }

    /// <summary>Grants the first kind that the gift holds. A chest brings its own message, and closes the screen.</summary>
    public void EvaluateReward(LuckyWheelGiftData gift, Action<CollectableGiftMessageEvent> rewarded, Action empty)
    {
        if ((GrantMoney(gift) ?? GrantCards(gift)) is { } message)
            rewarded(message);
        else if (gift.chestTypes.Count > 0)
        {
            GrantChests(gift);
            OnPressedClose();
        }
        else if (GrantStock(gift) is { } stock)
            rewarded(stock);
        else
            empty();
    }

    static List<LuckyWheelGiftData> Gifts()
    {
        var gifts = GameData.WheelGifts.ConvertAll(GameData.CreateDeepCopy);
        gifts[BoosterCardsSegment] = GetRandomBoosterRTPair();
        return gifts;
    }

    static CollectableGiftMessageEvent? GrantMoney(LuckyWheelGiftData gift)
    {
        if (gift.coin > 0)
        {
            Handout.Coins(gift.coin, Context);
            return new() { coinAmount = gift.coin };
        }
        if (gift.diamond > 0)
        {
            Handout.Diamonds(gift.diamond, Context);
            return new() { diamondAmount = gift.diamond };
        }
        return null;
    }

    static CollectableGiftMessageEvent? GrantCards(LuckyWheelGiftData gift) => gift switch
    {
        { carCardAmounts.Count: > 0 } => GrantCarCards(gift.carCardAmounts),
        { boosterCardAmounts.Count: > 0 } => GrantBoosterCards(gift.boosterCardAmounts),
        { randomCarCardPairs.Count: > 0 } => GrantCarCards(gift.randomCarCardPairs.FindAll(cards => CanBePicked(cards.key))),
        { randomBoosterCardAmounts.Count: > 0 } => GrantBoosterCards(gift.randomBoosterCardAmounts),
        _ => null,
    };

    static bool CanBePicked(string carId) => RegimeProfile.CarsThatLuckBrings().Exists(car => car.carId == carId);

    static CollectableGiftMessageEvent GrantCarCards(List<SeriazablePair<string, int>> all)
    {
        foreach (var cards in all)
            Handout.Cards(PlayerProfile.GetPlayerCarData(cards.key), cards.value, Context);
        return new() { carCardsPairs = [.. all] };
    }

    static CollectableGiftMessageEvent GrantBoosterCards(List<SeriazablePair<string, int>> all)
    {
        foreach (var cards in all)
            Handout.Cards(PlayerProfile.GetPlayerAbilityData(cards.key), cards.value, Context);
        return new() { boostersPairs = [.. all] };
    }

    static void GrantChests(LuckyWheelGiftData gift)
    {
        foreach (var chests in gift.chestTypes)
            for (int i = 0; i < chests.value; i++)
            {
                var chest = GameData.GetCertainChestData(GameData.StreetLevel, chests.key);
                chest.rewardType = RewardType;
                LootProfile.SaveGiftLoot(chest, true, true, true);
            }
    }

    static CollectableGiftMessageEvent? GrantStock(LuckyWheelGiftData gift)
    {
        if (gift.instantBoosterAmount > 0)
        {
            Handout.InstantBoosters(gift.instantBoosterAmount);
            return new() { instantBooster = gift.instantBoosterAmount };
        }
        if (gift.perfectLaunchBoosterAmount > 0)
        {
            Handout.PerfectLaunches(gift.perfectLaunchBoosterAmount, Context);
            return new() { perfectLaunchBooster = gift.perfectLaunchBoosterAmount };
        }
        return null;
    }
}
