namespace Kerbstorm;

/// <summary>The steps that purchases, upgrades and gifts share: report a change, book it, tell the player.</summary>
static class Handout
{
    /// <param name="amount">Below 0 for a payment.</param>
    /// <param name="context">For the event record.</param>
    public static void Coins(int amount, string context)
    {
        FirebaseAnalyticController.ResourceChange("coin", amount, PlayerProfile.Coin + amount, context);
        PlayerProfile.Coin += amount;
    }

    /// <inheritdoc cref="Coins"/>
    public static void Diamonds(int amount, string context)
    {
        FirebaseAnalyticController.ResourceChange("diamond", amount, PlayerProfile.Diamond + amount, context);
        PlayerProfile.Diamond += amount;
    }

    public static void InstantBoosters(int amount, string context)
    {
        FirebaseAnalyticController.ResourceChange("instantBooster", amount, PlayerProfile.InstantBoosterCount + amount, context);
        PlayerProfile.InstantBoosterCount += amount;
    }

    public static void PerfectLaunches(int amount, string context)
    {
        FirebaseAnalyticController.ResourceChange("perfectLaunch", amount, PlayerProfile.PerfectLaunchBoosterCount + amount, context);
        PlayerProfile.PerfectLaunchBoosterCount += amount;
    }

    /// <param name="context">None: they are not reported.</param>
    public static void Cards(PlayerCarData car, int count, string? context = null)
    {
        car.carCollectedAmount += count;
        if (context != null)
            FirebaseAnalyticController.ResourceChange(car.carName, count, car.carCollectedAmount, context);
        PlayerProfile.SavePlayerCarData(car, true);
    }

    /// <param name="context">None: they are not reported.</param>
    public static void Cards(PlayerBoosterData booster, int count, string? context = null)
    {
        booster.abilityCollected += count;
        if (context != null)
            FirebaseAnalyticController.ResourceChange(booster.boosterName, count, booster.abilityCollected, context);
        PlayerProfile.SavePlayerAbilityData(booster, true);
    }

    /// <summary>The chests of a pack: they come next, and no sponsor break adds to them.</summary>
    public static void Chests(List<LootData> chests, string title, bool opens)
    {
        foreach (var chest in chests)
        {
            chest.rewardType = title;
            chest.noDoubleWithAd = true;
            chest.noCardAd = true;
            LootProfile.SaveGiftLoot(chest, chest == chests[^1], true, opens);
        }
    }

    /// <summary>As the next message.</summary>
    public static void Tell(CollectableGiftMessageEvent gift, bool opens = true) =>
        NotifyController.PlayerProfileEventListenerAddFirst(gift, opens);
}
