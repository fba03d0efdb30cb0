using static Kerbstorm.StagedRace;
using Gift = Kerbstorm.LootOpenedScreen.LootDataAdGift;

namespace Kerbstorm;

/// <summary>From the finish line to the payout.</summary>
static class ResultPages
{
    static readonly MadeUpPlayer player = new() { Level = 6 };

    static EliminationEndGameResult BossEnd => Ui.elimationEndGameResult;

    [Pages]
    static void Define()
    {
        Gallery.Add("Result/Arrival", _ => Race("quarry", place: 2, stragglers: 2));
        Gallery.Add("Result/SecondArrival", _ => SecondRace());
        Gallery.Add("Result/FirstOfSeries", _ => Table("quarry", place: 1));
        Gallery.Add("Result/Series", _ =>
        {
            SecondRace();
            ShowTable();
            Host.Advance(1);
        });
        Gallery.Add("Result/Final", _ => Table("trainer", place: 2));
        Gallery.Add("Result/ComboPoints", _ => Race("trainer", place: 1, comboScore: 30, stragglers: 4));
        Gallery.Add("Result/Combo", _ => Combo());
        Gallery.Add("Result/SlotsFull", _ => Table("trainer", place: 1, prepare: ChestPages.FillSlots));
        Gallery.Add("Result/Tutorial", _ => FirstRace());
        Gallery.Add("Result/AfterFilm", _ => RaceAfterFilm());
        Gallery.Add("Result/Cards", _ => Cards([new() { coin = 500 }, new() { car = new("s_5", 5) }, new() { diamond = 4 }, Turbos]));
        Gallery.Add("Result/CardsClaimed", _ => ClaimedCards());
        Gallery.Add("Result/NoBreak", _ =>
        {
            ClaimedCards();
            Ui.ShowNoAddPopup();
        });
        DefineBossEnd();
        Gallery.Add("Payout/Running", _ =>
        {
            player.OpenMenu(() => PendingGains.Add(new() { coinAmount = 2100, starCount = 2 }));
            PlayUntil(() => VisualRewardsManager.Instance.inAnimation);
        });
    }

    static void DefineBossEnd()
    {
        Gallery.Add("BossEnd/Won", _ => Verdict(won: true, seconds: 3));
        Gallery.Add("BossEnd/Lost", _ => Verdict(won: false, seconds: 1));
        Gallery.Add("BossEnd/Speech", _ => Boss(won: true, seconds: 8));
        Gallery.Add("BossEnd/Car", _ => TalkUntil(won: true, () => BossEnd.bossCarTakePopup.IsShown));
        Gallery.Add("BossEnd/Retry", _ => TalkUntil(won: false, () => BossEnd.exitButton.IsShown));
        Gallery.Add("BossEnd/NoDiamonds", _ => TalkUntil(won: false, () => BossEnd.exitButton.IsShown, diamondsLeft: 2));
    }

    static Gift Turbos => new() { booster = new("turbo_1", 2) };

    static void Race(string league, int place, int comboScore = 0, int stragglers = 0, Action? prepare = null)
    {
        player.OpenMenu(prepare);
        Enter(league);
        Finish(place, comboScore, stragglers);
    }

    static void Table(string league, int place, Action? prepare = null)
    {
        Race(league, place, prepare: prepare);
        ShowTable();
        Host.Advance(1);
    }

    static void SecondRace()
    {
        Table("quarry", place: 3);
        NextRace();
        Finish(place: 1);
    }

    static void Combo()
    {
        Race("trainer", place: 1, comboScore: 30);
        Host.Advance(5);
    }

    static void FirstRace()
    {
        player.OpenMenu();
        new QuickRace { League = "trainer", Cars = 3, Laps = 1, Screen = true }.Run();
        RaceSettings.selectedLootInfo.SetSelectedGainAmount(League("trainer").gainAmounts);
        RaceSettings.IsTest = false;
        RaceSettings.IsTutorial = true;
        Finish(place: 1);
        foreach (var car in GameController.Standings.CarsStatistics.Where(car => car != GameController.Standings.PlayerStatistics))
            car.Car.Object.Active = false; // arranged finishes end bumper to bumper, and hide the winner
        ShowTable();
        Host.Advance(1);
    }

    static void RaceAfterFilm()
    {
        player.OpenMenu();
        Enter("trainer");
        GameController.IsRaceAfterTutorial = true;
        Finish(place: 1);
        ShowTable();
        Host.Advance(3);
    }

    static EndGameRewards Cards(List<Gift> gifts)
    {
        Table("trainer", place: 2);
        Result.Exit();
        Result.endGameRewards.Deal(gifts);
        Host.Advance(2);
        return Result.endGameRewards;
    }

    static void ClaimedCards() =>
        Cards([new() { perfectLaunch = 1 }, new() { instantBooster = 1 }, new() { diamond = 2 }, Turbos]).cards[0].claimButton.Pressed!();

    static void Boss(bool won, float seconds)
    {
        player.OpenMenu();
        Enter("rosa");
        EndBossRace(won);
        Host.Advance(seconds);
    }

    /// <summary>It stays: no speech follows.</summary>
    static void Verdict(bool won, float seconds)
    {
        Boss(won, seconds: .1f);
        BossEnd.bossDefeatedPopup.OnShowCompleted = null;
        BossEnd.playerDefatedPopup.OnShowCompleted = null;
        Host.Advance(seconds);
    }

    static void TalkUntil(bool won, Func<bool> reached, int diamondsLeft = 80)
    {
        Boss(won, seconds: .1f);
        PlayerProfile.Diamond = diamondsLeft;
        PlayUntil(() =>
        {
            if (!reached())
                Keyboard.Press(Key.Enter);
            return reached();
        });
        Host.Advance(.5f);
    }
}
