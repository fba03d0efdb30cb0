/*
 * Reads the player's profile and turns it into named amounts, so that two moments can be compared.
 * Lasting gathers what may not shrink, Held the currencies and cards, and Whole joins both and
 * adds chests, missions and marks of what was claimed. Compare takes two such readings and lets
 * the caller's test decide which differences are wrong. Nothing is kept here between calls, so a
 * caller must take the earlier reading before the change and hold on to it. The remaining members
 * tell which leagues, gifts and offers are open to the player.
 */
namespace Tools;

/// <summary>What the store says that the player has, as named amounts.</summary>
static class Progress
{
    const int KeysOfFirstChest = 10, KeysOfLaterChests = 50;

    /// <summary>
    /// Whole compares these with the ends of the preference keys, so a mark is found whatever
    /// stands before it in the key.
    /// </summary>
    static readonly string[] marksOfTakenGifts =
    [
        DailyRewardConstants.DailyRewardGived,
        DailyLootProfile.IsDailyRewardLootClaimed,
        WatchAndWinConstantDatas.GivenStateWatchAndWinReward,
    ];

    public static int Level => RegimeProfile.GetReachedMaximumLevel(GameData.StreetRegimeId);

    /// <summary>
    /// Follows the order of the game's boss list, not the order of the victories, and drops
    /// completed ids that the list doesn't know.
    /// </summary>
    public static List<LeagueData> BeatenBosses =>
        [.. GameData.GetLeagues().BossLeagues.IntersectBy(PlayerProfile.GetCompletedBossLeagues(), league => league.leagueId)];

    /// <summary>
    /// The position in the list goes into the level needed, so pass the complete list in its own
    /// order. After filtering, a league from place 5 might be judged as if it stood at place 3.
    /// </summary>
    public static IEnumerable<LeagueData> OpenOf(List<LeagueData> leagues) =>
        leagues.Where((league, index) => GameData.StreetLevel >= SetupRules.LevelNeeded(league, index));

    public static int Trophies => Preferences.Int(Backend.World.StreetTrophies);

    /// <summary>Without the plain one of each car, and the gift of the welcome chest.</summary>
    public static List<(string CarId, CarSkin Skin)> ExtraLiveries =>
    [
        .. from car in GameData.AllPlayerCarData
           from skin in GameData.GetCar(car.carId).carSkins.Skip(car.carId == LootProfile.WelcomeChestCarId ? 2 : 1)
           where car.openedSkinIds.Contains(skin.skinId)
           select (car.carId, skin),
    ];

    /// <summary>Cars, boosters, their levels, liveries, bosses, levels and road gifts: what makes a day worth playing.</summary>
    public static int Steps => Level + ExtraLiveries.Count + TakenRoadGifts().Count() + BeatenBosses.Count
        + GameData.AllPlayerCarData.Where(car => car.isCollected).Sum(car => 1 + car.carLevel)
        + GameData.AllPlayerAbilityDatas.Where(booster => booster.isCollected).Sum(booster => 1 + booster.boosterLevel);

    /// <summary>Those of the legend levels are only for a VIP.</summary>
    public static IEnumerable<RTPair> TakenRoadGifts() =>
        RoadGifts.Points.IntersectBy(RegimeTrophyPreset.GetClaimedPrizes(), gift => gift.rtPairGiftId);

    /// <summary>The lowest gift for everybody that the player has reached and not taken.</summary>
    public static RTPair? MissedRoadGift(int trophies) => RoadGifts.Points.Except(TakenRoadGifts()).FirstOrDefault(gift => gift.gapValue <= trophies);

    /// <summary>None of it may ever become less.</summary>
    public static Goods Lasting()
    {
        // Things without a number, such as a livery or a victory, get 1. If one vanishes, its name
        // is missing from the later reading, which Compare takes as a fall from 1 to 0.
        var amounts = new Goods { ["the highest level"] = Level };
        // Liveries are read inside this loop, so those of a car that is not collected don't
        // appear.
        foreach (var car in GameData.AllPlayerCarData.Where(car => car.isCollected))
        {
            amounts[$"level of {car.carId}"] = car.carLevel;
            foreach (string livery in car.openedSkinIds)
                amounts[$"livery {livery} of {car.carId}"] = 1;
        }
        foreach (var booster in GameData.AllPlayerAbilityDatas.Where(booster => booster.isCollected))
            amounts[$"level of {booster.boosterID}"] = booster.boosterLevel;
        foreach (var boss in BeatenBosses)
            amounts[$"victory over {boss.leagueId}"] = 1;
        foreach (string gift in RegimeTrophyPreset.GetClaimedPrizes())
            amounts[$"road gift {gift}"] = 1;
        return amounts;
    }

    /// <summary>With what is booked and waits for the menu: so a payout that is made exactly once changes nothing.</summary>
    public static Goods Held()
    {
        // Booked rewards are added to the balance: 500 coins with 100 booked make 600, and still
        // 600 when the payout has moved them over. Paid twice, they would make 700; lost, 500.
        var booked = PlayerProfile.GetEndGameRewardData();
        // Keys spent on chests are counted back in, so that a chest given for keys doesn't look
        // like a loss. No chest adds 0, one adds 10, and three add 10 + 2 * 50 = 110.
        int keyChests = MissionProfile.MissionGivedRewardCount;
        var goods = new Goods
        {
            [Goods.Coins] = PlayerProfile.Coin + PlayerProfile.MemoryCoin + booked.coinAmount,
            [Goods.Diamonds] = PlayerProfile.Diamond + booked.diamondAmount,
            [Goods.Trophies] = Trophies + PlayerProfile.GetMemoryXpOfRegime(GameData.StreetRegimeId).Value,
            [Goods.Stars] = PlayerProfile.Star + PlayerProfile.MemoryStar + booked.starCount,
            [Goods.Races] = PlayerProfile.CompletedRace + PlayerProfile.MemoryCompletedRace,
            [Goods.InstantBoosters] = PlayerProfile.InstantBoosterCount + booked.instantBoosterAmount,
            [Goods.Launches] = PlayerProfile.PerfectLaunchBoosterCount + booked.perfectLaunch,
            [Goods.MissionKeys] = MissionProfile.MissionKeys + (keyChests == 0 ? 0 : KeysOfFirstChest + (keyChests - 1) * KeysOfLaterChests),
        };
        // Unlike in Lasting, cars and boosters that are not collected count too, since their cards
        // are amounts of their own.
        foreach (var car in GameData.AllPlayerCarData)
            goods[Goods.CardsOf(car.carId)] = car.carCollectedAmount;
        foreach (var booster in GameData.AllPlayerAbilityDatas)
            goods[Goods.CardsOf(booster.boosterID)] = booster.abilityCollected;
        // Booked cards come last, when each car and booster already has its entry from the
        // profile.
        return goods.WithCards([.. booked.carGainedAmountsPairs, .. booked.boosterGainedAmountsPairs]);
    }

    /// <summary>With what has been claimed, which a restore must not offer again.</summary>
    public static Goods Whole()
    {
        var amounts = Lasting().With(Held());
        amounts["races"] = PlayerProfile.RaceCount;
        // The chest's id is part of the name, which keeps its contents apart from what the player
        // holds: opening it shows up as a change.
        foreach (var chest in LootProfile.Unopened)
            foreach (var (what, amount) in Goods.In(chest))
                amounts[$"{what} in chest {chest.lootId}"] = amount;
        // The added 1 tells a mission without progress from one that is absent, which Compare
        // reads as 0. An open mission with 3 steps done gives 4; once claimed, its amount moves to
        // another name, so both names differ.
        foreach (var mission in MissionProfile.GetAllCurrentMissions())
            amounts[$"{(mission.missionClaimed ? "claimed" : "open")} mission {mission.missionId}"] = 1 + mission.missionCompletedCount;
        foreach (string key in Preferences.Keys.Where(key => marksOfTakenGifts.Any(key.EndsWith)))
            amounts[key] = Preferences.Int(key);
        foreach (string boss in PlayerProfile.GetSentInviteMessageOfBossesLeagueIds)
            amounts[$"invitation by {boss}"] = 1;
        // The value is in the name, so a change of it appears as one name falling to 0 and another
        // rising to 1.
        amounts[$"waiting to invite: {PlayerProfile.ShowBossInviteMessage}"] = 1;
        amounts["cents in the purse"] = Purse.Cents;
        amounts["free spins"] = LuckyWheelProfile.IsClaimable() ? 1 : 0;
        return amounts;
    }

    /// <summary>What is there for the asking.</summary>
    public static IEnumerable<string> Waiting(bool withBreaks)
    {
        // Each check runs only when the caller's enumeration gets to it, so the answers belong to
        // that moment and not to the call. Materialise the list before doing anything that could
        // change them.
        if (DailyRewardProfile.IsClaimable())
            yield return "the calendar's gift";
        if (DailyFreeCoinProfile.IsClaimable())
            yield return "the free coins";
        if (DailyLootProfile.IsClaimable())
            yield return "the free chest";
        // Left out for a player who takes no breaks, who would otherwise seem to have missed it.
        if (withBreaks && WatchAndWinProfile.IsClaimable())
            yield return "a prize of watch-and-win";
        if (LuckyWheelProfile.IsClaimable())
            yield return "the free spin";
        if (CreateTeamView.IsOpenToPlayer && PlayfabTeamController.TeamOfPlayer == null)
            yield return "a place in a team";
    }

    /// <summary>It asks for a car that no open league admits.</summary>
    public static bool IsImpossible(MissionData mission) =>
        mission is { MissionType: MissionType.RaceWithCar or MissionType.WinWithCar, missionClaimed: false }
        && PlayerProfile.GetPlayerCarData(mission.carId).CarType is var type
        && !OpenOf(GameData.GetLeagues().NormalLeagues).Any(league => league.leagueCarTypes.Contains(type));

    /// <summary>None when no amount is wrong.</summary>
    public static string? Compare(Goods before, Goods after, Func<int, int, bool> isWrong)
    {
        // The union of names catches what exists on one side only, with 0 for the other. If the
        // test is "after is less than before", a car level going from 4 to 3 reads "3 instead of
        // 4", while a new livery passes.
        var wrong = before.Keys.Union(after.Keys)
            .Select(what => (What: what, Before: before.GetValueOrDefault(what), After: after.GetValueOrDefault(what)))
            .Where(amount => isWrong(amount.Before, amount.After))
            .Select(amount => $"{amount.What}: {amount.After} instead of {amount.Before}")
            .ToList();
        return wrong.Count == 0 ? null : string.Join("; ", wrong);
    }
}
