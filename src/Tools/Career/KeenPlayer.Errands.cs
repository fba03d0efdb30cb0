namespace Tools;

/// <summary>What it does between races. Each errand begins and ends at the hub; what can be claimed on the way back is claimed.</summary>
partial class KeenPlayer
{
    const int MostUpgradesAtOnce = 8, MostVisitsToRoad = 20, FeesKept = 2;
    const float LongestSpin = 30; // seconds

    /// <summary>Once a sitting.</summary>
    public void CollectWhatWaits()
    {
        Errand(OpenCalendar);
        Errand(TakeFreeDeal<FreeDealSlot>);
        Errand(TakeFreeDeal<FreeDealLootSlot>);
        if (life.TakesBreaks)
            Errand(WatchAndWin);
        Errand(SpinWheel);
        ClearRoad();
        if (!life.RingsBellLate)
            Errand(VisitTournament);
        Errand(JoinTeam);
        SpendPurse();
        wantsExtraCard = wantsLaunch = wantsFreeSlot = life.TakesBreaks;
    }

    public void Leave()
    {
        if (life.RingsBellLate)
            Errand(VisitTournament);
    }

    public void TidyUp()
    {
        if (MissionController.IsCompletedMission())
            Errand(() => Press(Hub?.missionsOpenButton));
        foreach (var chest in LootProfile.GetAllStarLoot().Where(chest => chest.TimeLeft <= TimeSpan.Zero && !chest.WaitsForLevel))
            Errand(() => Press(Hub?.lootTab.slots[chest.index]));
        Errand(TimeChest);
        Errand(MakeRoomForChest);
        for (int count = 0; count < MostUpgradesAtOnce && NextUpgrade() is { } upgrade; count++)
            Errand(upgrade);
    }

    /// <summary>The cheapest, of a car that it has. It keeps the fees of the next bosses.</summary>
    /// <param name="keepsOne">It saves as much for a day that brings nothing else.</param>
    public void BuyLivery(bool keepsOne)
    {
        int fees = GameData.GetLeagues().BossLeagues.Except(Progress.BeatenBosses).Take(FeesKept).Sum(league => league.boss!.bossRaceDiamondAmount);
        var offers = from car in GameData.AllPlayerCarData.Where(car => car.isCollected)
                     from skin in GameData.GetCar(car.carId).carSkins.ExceptBy(car.openedSkinIds, skin => skin.skinId)
                     where fees + skin.DiamondAmount * (keepsOne ? 2 : 1) <= PlayerProfile.Diamond
                     orderby skin.DiamondAmount
                     select new { car.carId, skin };
        if (offers.FirstOrDefault() is { } offer)
            Errand(() => OpenShowroom(offer.carId) && BuyInShowroom(offer.skin));
    }

    /// <param name="errand">A chain of presses, which ends at the first that fails.</param>
    void Errand(Func<bool> errand)
    {
        double before = pressedAt;
        errand();
        if (pressedAt != before || !IsAtHub)
            ReachHub();
    }

    bool PressShown(Element? element) => element is { IsShown: true } && Press(element);

    bool OpenTab<T>() where T : BaseScreen => PressShown(Menu?.bottomHeader.bottomButtons.Find(tab => tab.baseScreen is T));

    bool Choose(CollectionTab tab) => tab.IsChosen || Press(tab);

    bool OpenCalendar() => PressShown(Hub?.dailyRewardButton);

    bool WatchAndWin() => OpenCalendar() && Press(Scenes.Find<GiftCalendar>()?.WatchAndWin);

    bool TakeFreeDeal<T>() where T : DealTile => OpenTab<ShopScreen>() && PressShown(Scenes.Find<T>()?.Buy);

    bool VisitTournament() => PlayfabTournamentsController.IsOpenToPlayer && PressShown(Hub?.tournamentButton);

    bool SpinWheel()
    {
        if (!LuckyWheelProfile.IsClaimable() && !LuckyWheelProfile.IsSpinOwed || !PressShown(Hub?.luckyWheelButton))
            return false;
        if (Scenes.Find<LuckyWheelScreen>()?.AllBelow<Element>().Find(part => part is { IsShown: true, PointerDown: not null }) is not { } pedal)
            return false;
        Trail.Note("steps on the pedal");
        Pointer.MoveTo(pedal.Place);
        Pointer.Press();
        Wait(1 + whim.NextSingle() * 2);
        Pointer.Release();
        for (double end = Time.RealNow + LongestSpin; LuckyWheelProfile.IsSpinOwed && Time.RealNow < end;)
            Wait(Glance);
        return true;
    }

    bool JoinTeam()
    {
        if (!CreateTeamView.IsOpenToPlayer || PlayfabTeamController.TeamOfPlayer != null || !OpenTab<TeamScreen>())
            return false;
        Wait(LongestWaitForButton);
        var teams = Target.AllInReach().FindAll(target => target.Element.Above<TeamListSlot>() != null);
        if (teams.Count == 0 || !Press(teams[whim.Next(teams.Count)].Element))
            return false;
        Tap(Key.Enter);
        Wait(LongestWaitForButton);
        return true;
    }

    /// <summary>A new VIP finds dozens of gifts there, and each visit brings the lowest few.</summary>
    void ClearRoad()
    {
        int visits = 0;
        do
            Errand(ClaimRoad);
        while (Progress.MissedRoadGift(Progress.Trophies) != null && ++visits < MostVisitsToRoad);
    }

    /// <summary>Most gifts are claimed when the road shows them after a race. This is for one that was missed.</summary>
    bool ClaimRoad() => PressShown(Hub?.progressButton)
        && Press(Scenes.FindAll<ProgressSeperator>().SelectMany(ClaimsOf).FirstOrDefault(claim => claim.IsShown));

    static IEnumerable<Button> ClaimsOf(ProgressSeperator row) => [row.normalProgressRewardClaim, row.vipProgressRewardClaim];

    bool TimeChest()
    {
        var chests = LootProfile.GetAllStarLoot().FindAll(chest => !chest.IsWelcomeChest);
        return !chests.Exists(chest => chest.IsStarted) && chests.MinBy(chest => chest.GetNeededHourForOPen()) is { } next
            && Press(Hub?.lootTab.slots[next.index]);
    }

    /// <summary>By a sponsor break, when all slots are full. Only bronze chests open for one.</summary>
    bool MakeRoomForChest()
    {
        var chests = LootProfile.GetAllStarLoot();
        if (!wantsFreeSlot || chests.Count < LootProfile.SlotCount
            || chests.Find(chest => !chest.IsStarted && chest.lootData.ChestType == ChestType.Bronze) is not { } bronze)
            return false;
        wantsFreeSlot = false;
        return Press(Hub?.lootTab.slots[bronze.index]) && PressShown(Scenes.Find<OpenStarLootPopup>()?.watchAdButton);
    }

    /// <summary>The car that it races first, then the cheapest. It keeps the next entry fees.</summary>
    Func<bool>? NextUpgrade()
    {
        if (OpenLeagues.LastOrDefault() is not { } league)
            return null;
        string best = BestCarFor(league)!.carId;
        var cars = GameData.AllPlayerCarData.Where(car => car.IsReadyToUpgrade)
            .Select(car => new Upgrade(GameData.GetCarUpgradCoin(car.CarLevelView), car.carId == best, () => UpgradeCar(car.carId)));
        var boosters = GameData.AllPlayerAbilityDatas.Where(booster => booster.IsReadyToUpgrade)
            .Select(booster => new Upgrade(GameData.GetBoosterUpgradeCoin(booster.boosterLevel), false, () => UpgradeBooster(booster.boosterID)));
        return cars.Concat(boosters)
            .Where(upgrade => upgrade.Price + FeesKept * league.leagueFee <= PlayerProfile.Coin)
            .MinBy(upgrade => upgrade.IsUrgent ? 0 : upgrade.Price)?.Buy;
    }

    bool OpenShowroom(string carId) =>
        OpenTab<GarageScreen>() && Scenes.Find<GarageScreen>() is { } garage && Choose(garage.carsCardButton)
        && Press(garage.CarCarsScreen.carCardDictionary[carId]);

    bool UpgradeCar(string id) => OpenShowroom(id) && Press(Scenes.Find<ShowRoomScreen>()?.carLevelUpButton);

    /// <summary>A press on its neighbour turns the row to a livery.</summary>
    bool BuyInShowroom(CarSkin skin)
    {
        if (Scenes.Find<ShowRoomScreen>() is not { } room || !Press(room.Below<ShowroomFace>()!.PaintJobTab))
            return false;
        var row = room.skinScrollSnap;
        int place = room.pairs.IndexOf(skin);
        for (int turns = Math.Abs(place - row.Current); turns > 0; turns--)
            Press(room.pairs.GetAt(row.Current + Math.Sign(place - row.Current)).Value);
        return Press(room.pairs[skin].buyButton);
    }

    bool UpgradeBooster(string id) =>
        OpenTab<GarageScreen>() && Scenes.Find<GarageScreen>() is { } garage && Choose(garage.abilityCardsButton)
        && Press(garage.AbilityCardsScreen.abilityCarViewDictionary[id]) && Press(Scenes.Find<GarageBoosterPopup>()?.levelUpButton);

    sealed record Upgrade(int Price, bool IsUrgent, Func<bool> Buy);
}
