namespace Kerbstorm;

/// <summary>What a finished league has earned is put aside for the menu to pay.</summary>
partial class EndGameResult
{
    const int StartingStock = 3, FirstRaceStars = 3, LastPlaceOnPodium = 3, InstantOfferAboveLevel = 2;

    /// <summary>Once for each league.</summary>
    public static void GiveRewards()
    {
        LogHelper.LogDebug("Give Rewards Pressed");
        var regime = RaceSettings.selectedRegime;
        if (RaceSettings.IsTutorial)
            EquipNewPlayer();
        int place = Player.resultPoll;
        int coins = Race.GetRaceCoin(place) + (RaceSettings.IsTutorial ? 0 : Player.coinCross);
        int trophies = RaceSettings.IsTutorial ? 0 : Race.GetRaceXp(Player, place, League.LeagueLevel);
        if (!RaceSettings.IsTutorial)
            PlayfabTournamentsController.SendScoreToTournament(trophies);
        PendingGains.AddTrophies(regime.regimeId, trophies);
        AnalyticController.SendGaineXp(trophies);
        EntryFee.Settle(coins);
        PlayerProfile.LastPlayedRegimeId = regime.regimeId;
        if (RaceSettings.IsTutorial)
            AnalyticController.GAProgressionEventLevelCompleted(0, regime.regimeName, trophies);
        else
            CountLeague(regime, coins, trophies);
        Leagues.SaveLastCompletedLeague(League.LeagueName);
        OfferInstantBoosters(place);
        AnalyticController.OverAllResult(League.LeagueName, place);
        endGameRewardData.starCount = Player.starCount;
        endGameRewardData.coinAmount += coins;
        PendingGains.Add(endGameRewardData);
    }

    internal static void EquipNewPlayer()
    {
        FirebaseAnalyticController.ResourceChange(
            "perfectLaunch", StartingStock, PlayerProfile.PerfectLaunchBoosterCount + StartingStock, "defaultAmountPerfectLaunch");
        PlayerProfile.PerfectLaunchBoosterCount = StartingStock;
        FirebaseAnalyticController.ResourceChange(
            "instantBooster", StartingStock, PlayerProfile.InstantBoosterCount + StartingStock, "defaultAmountInstantBooster");
        PlayerProfile.InstantBoosterCount = StartingStock;
        PlayerProfile.IsGameTutorialCompleted = true;
        Player.resultPoll = 1;
        Player.starCount = FirstRaceStars;
        AnalyticController.FirstRaceTutorialEvent("Next");
        AnalyticController.SendTutorialFinish("Race");
        AppFlyerController.SendTutorialCompletedEvents("Race", "Race", completed: true);
    }

    static void CountLeague(RegimeSettings regime, int coins, int trophies)
    {
        int level = RegimeProfile.TrophyLevelIn(regime.regimeId);
        AnalyticController.GAProgressionEventLevelCompleted(level, regime.regimeName, trophies);
        AppFlyerController.LevelCompletedEvent(level, regime.regimeName, trophies);
        AnalyticController.AddResultCoin(Player.resultPoll, coins);
        MissionController.EvaluateMissions();
        PendingGains.AddRaces(Race.tracks.Count);
    }

    static void OfferInstantBoosters(int place)
    {
        bool isShort = PlayerProfile.PerfectLaunchBoosterCount == 0 || PlayerProfile.InstantBoosterCount == 0;
        if (place > LastPlaceOnPodium && GameData.StreetLevel > InstantOfferAboveLevel && isShort)
            NotifyController.PlayerProfileEventListener(new ShopInstantBoosterMessageEvent(), true);
    }
}
