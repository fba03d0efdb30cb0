/*
 * Chooses a league and a car, clicks the way into the race and puts a driver in the car. Race
 * fixes the league once, then asks NextOnWayTo again and again which button the present screen
 * needs; null means that GoOn may lead on. Its loop ends when the main menu is left or time runs
 * out. ReachHub then plays through to the hub, and its GoOn calls Drive for as long as the race
 * lasts.
 */
namespace Tools;

/// <summary>Which race it takes, with which car, and how it drives.</summary>
partial class KeenPlayer
{
    const int RacesBetweenBosses = 3;
    const float LongestWayToRace = 120; // seconds

    static readonly string[] boostersByWorth = ["turbo_1", "beam_01", "shield_01", "sleep_1", "slick_1"];

    int bossDueAtRace;
    /// <summary>
    /// Drive moves it 0.8 seconds ahead at each 0.4-second look, so IsAtWheel holds between looks
    /// and lapses by itself after the last one.
    /// </summary>
    double drivesUntil;

    /// <summary>At the last start, it could not pay for its newest league.</summary>
    public bool IsShortOfFee { get; private set; }

    /// <summary>Between the green light and the result.</summary>
    public bool IsAtWheel => Time.RealNow < drivesUntil;

    /// <summary>
    /// A league without a collected car that fits is left out, which is why NextOnWayTo may rely on
    /// BestCarFor for the league chosen.
    /// </summary>
    static IEnumerable<LeagueData> OpenOf(List<LeagueData> leagues) => Progress.OpenOf(leagues).Where(league => BestCarFor(league) != null);

    static IEnumerable<LeagueData> OpenLeagues => OpenOf(GameData.GetLeagues().NormalLeagues);

    /// <summary>From the hub to the hub: a whole series, or a boss.</summary>
    /// <param name="races">How many it has started so far.</param>
    public void Race(int races)
    {
        IsShortOfFee = OpenLeagues.Last().leagueFee > PlayerProfile.Coin;
        // The list's order counts, not the size of the fee: with open fees of 100, 500 and 2000
        // and 700 coins, it takes the second and IsShortOfFee is true. If it can pay for none, it
        // tries the first.
        var league = NextBoss(races) ?? OpenLeagues.LastOrDefault(open => open.leagueFee <= PlayerProfile.Coin) ?? OpenLeagues.First();
        Trail.Note($"wants to race in {league.leagueId}, with {PlayerProfile.Coin} coins and {PlayerProfile.Diamond} diamonds");
        for (double end = Time.RealNow + LongestWayToRace; Menu != null && Time.RealNow < end;)
            if (!Press(InReach(NextOnWayTo(league))?.Element))
                GoOn(toRace: true);
        ReachHub();
    }

    /// <summary>Each boss waits until all before are beaten, so it comes back to one who has won.</summary>
    LeagueData? NextBoss(int races)
    {
        var bosses = GameData.GetLeagues().BossLeagues;
        var boss = bosses.Except(Progress.BeatenBosses).FirstOrDefault();
        if (boss == null || !OpenOf(bosses).Contains(boss) || races < bossDueAtRace || boss.boss!.bossRaceDiamondAmount > PlayerProfile.Diamond)
            return null;
        // Asking already uses up the turn, whatever comes of the race: a boss given at 5 races
        // sets 9, so calls with 6, 7 and 8 get null.
        bossDueAtRace = races + 1 + RacesBetweenBosses;
        return boss;
    }

    /// <summary>
    /// Compares torque at each car's present level, so a well-upgraded car can beat a better one;
    /// null when no collected car is admitted.
    /// </summary>
    static PlayerCarData? BestCarFor(LeagueData league) => GameData.AllPlayerCarData
        .Where(car => car.isCollected && league.leagueCarTypes.Contains(car.CarType))
        .MaxBy(car => GameData.GetLevelTorque(GameData.GetCar(car.carId).GetPower, car.carLevel));

    /// <summary>None where Enter leads on.</summary>
    static Element? NextOnWayTo(LeagueData league)
    {
        if (Scenes.Find<RaceTypeSelectionScreen>() is { } doors)
            return league.isBoss ? doors.BossDoor.Go : doors.LeagueDoor.Go;
        if (Scenes.Find<LeaguesSelectionTab>() is not { } row)
            return null;
        // The row on screen may hold other leagues than the one wanted; then cancelling is the way
        // on.
        int place = row.targetLeagues.IndexOf(league);
        if (place < 0)
            return Menu!.raceSetupScreen.cancelButton;
        if (ArrowTo(place, row.picker) is { } arrow)
            return arrow;
        var cars = Menu!.raceSetupScreen.selectedCarTab;
        string best = BestCarFor(league)!.carId;
        // With the popup open, arrows bring the best car to the middle; there ArrowTo gives null,
        // and Race falls back on GoOn.
        if (cars.carSelectPopupParent.IsShown)
            return ArrowTo(cars.selectableCarViewDictionary.IndexOf(best), cars.carSelectionScroll);
        return RaceSetupSettings.selectedCarId == best ? NextToBestBoosters() : cars.changeButton2;
    }

    /// <summary>None when they are in the slots.</summary>
    static Element? NextToBestBoosters()
    {
        var taken = RaceSetupSettings.selectedAbilityIds;
        // As many as there are slots, the worthiest first.
        var best = boostersByWorth.Where(id => PlayerProfile.GetPlayerAbilityData(id).isCollected).Take(taken.Count).ToList();
        if (!PlayerProfile.IsCompletedFourthBoosterTutorial || best.Except(taken).FirstOrDefault() is not { } missing)
            return null;
        // Without an entry for the missing booster in the popup, it presses the change button of a
        // slot whose booster is not among the best. With shield_01 and slick_1 in the slots and
        // turbo_1 owned too, the best are turbo_1 and shield_01, so slot 1 is changed.
        var slots = Menu!.raceSetupScreen.boosterSelectedTab;
        return slots.boosterSelectionPopup.boosterDictionary.GetValueOrDefault(missing)
            ?? (Element)slots.abilityLoot[taken.FindIndex(id => !best.Contains(id))].changeButton;
    }

    /// <summary>
    /// One step per call: from place 4 to place 1 it takes three presses of Before.
    /// </summary>
    static IconButton? ArrowTo(int index, PosterPicker picker) =>
        index == picker.List.Current ? null : index > picker.List.Current ? picker.Next : picker.Before;

    void Drive()
    {
        // Drive runs many times in a race, so the check keeps a car from getting a second driver.
        if (!life.IsIdle && GameController.PlayerCar is { Object: var car } && !car.Components.OfType<SensiblePlayer>().Any())
        {
            Trail.Note($"drives {RaceSetupSettings.selectedCarId} with {string.Join(", ", RaceSetupSettings.selectedAbilityIds)}");
            var hands = new SensiblePlayer { UsesKeys = true };
            car.Attach(hands);
            car.Attach(new LaneChanger(hands));
        }
        if (!life.IsIdle && PlayerProfile.PerfectLaunchBoosterCount > 0 && Scenes.Find<DepartureTimerBar>() is { IsWindowOpen: true, stop: false })
            Keyboard.Press(Key.Space);
        if (GameController.IsRacing)
        {
            drivesUntil = Time.RealNow + 2 * Glance;
            Wait(Glance);
            return;
        }
        // Before the green light it must look again without a Glance's pause, or it could sleep
        // through the launch window.
        Wait(0);
    }
}
