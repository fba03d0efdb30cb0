namespace Tools;

/// <summary>What the store says that the player has, as named amounts.</summary>
static class Progress
{
    public static int Level => RegimeProfile.GetReachedMaximumLevel(GameData.StreetRegimeId);

    /// <summary>None of it may ever become less.</summary>
    public static Dictionary<string, int> Lasting()
    {
        var amounts = new Dictionary<string, int> { ["the highest level"] = Level };
        foreach (var car in GameData.AllPlayerCarData.Where(car => car.isCollected))
        {
            amounts[$"cards of {car.carId}"] = car.carCollectedAmount;
            amounts[$"level of {car.carId}"] = car.carLevel;
            foreach (string livery in car.openedSkinIds)
                amounts[$"livery {livery} of {car.carId}"] = 1;
        }
        foreach (var booster in GameData.AllPlayerAbilityDatas.Where(booster => booster.isCollected))
        {
            amounts[$"cards of {booster.boosterID}"] = booster.abilityCollected;
            amounts[$"level of {booster.boosterID}"] = booster.boosterLevel;
        }
        foreach (string boss in PlayerProfile.GetCompletedBossLeagues())
            amounts[$"victory over {boss}"] = 1;
        foreach (string gift in RegimeTrophyPreset.GetClaimedPrizes())
            amounts[$"road gift {gift}"] = 1;
        return amounts;
    }

    public static Dictionary<string, int> Whole()
    {
        var amounts = Lasting();
        amounts["coins"] = PlayerProfile.Coin;
        amounts["diamonds"] = PlayerProfile.Diamond;
        amounts["trophies"] = Preferences.Int(Backend.World.StreetTrophies);
        amounts["stars"] = PlayerProfile.Star;
        amounts["races"] = PlayerProfile.RaceCount;
        amounts["instant boosters"] = PlayerProfile.InstantBoosterCount;
        amounts["launches"] = PlayerProfile.PerfectLaunchBoosterCount;
        amounts["mission keys"] = MissionProfile.MissionKeys;
        foreach (var chest in LootProfile.Unopened)
            amounts[$"coins in chest {chest.lootId}"] = chest.giftCoin;
        return amounts;
    }

    /// <summary>None when no amount is wrong.</summary>
    public static string? Compare(Dictionary<string, int> before, Dictionary<string, int> after, Func<int, int, bool> isWrong)
    {
        var wrong = before.Keys.Union(after.Keys)
            .Select(what => (What: what, Before: before.GetValueOrDefault(what), After: after.GetValueOrDefault(what)))
            .Where(amount => isWrong(amount.Before, amount.After))
            .Select(amount => $"{amount.What}: {amount.Before} became {amount.After}")
            .ToList();
        return wrong.Count == 0 ? null : string.Join("; ", wrong);
    }
}
