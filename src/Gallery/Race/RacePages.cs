namespace Kerbstorm;

/// <summary>The moments of a race in the gallery. Each page plays a real race up to its moment.</summary>
static class RacePages
{
    static readonly QuickRace usual = new() { Screen = true, Layout = 1, Pole = 4, Laps = 2 };
    static readonly QuickRace boss = usual with { Track = "OldDocks", Boss = true, Cars = 4 };

    static GameUiController Ui => GameUiController.Instance!;
    static CarStatistic Player => GameController.Standings.PlayerStatistics;

    [Pages]
    static void Define()
    {
        Add("Grid", usual, until: () => true);
        Add("Countdown", usual, until: () => Ui.CountDown.Active);
        Add("Traffic", usual, until: () => Player.TotalRaceTime > 9);
        Add("TenCars", usual with { Track = "NightMarket", Cars = 10, Pole = 10 }, until: () => Player.TotalRaceTime > 5);
        Add("Emojis", usual with { Track = "FrostPass" }, until: () => Player.TotalRaceTime > 4, then: () =>
        {
            foreach (var (index, car) in GameController.AllCars.Index())
                BossRacerIndicator.Instance!.HandleEmoji(car, (EmojiType)(index % 5 + 1));
            Ui.racePanelUI.playerEmojiTab.OnPressedOpenEmojiTab();
        });
        Add("LastLap", usual with { Track = "DuneReach" }, until: () => Player.PositioningCar.GetSafeResetDistance() > PositioningCar.LapLength - 55);
        Add("Hazards", usual with { Track = "OrchardSteps" }, until: () => Player.TotalRaceTime > 6, then: () =>
        {
            var car = Player.Car;
            Warn(car.Actor.Forward * 90 + car.Actor.Right * 70, Ui.SlickBoosterSprite, fromBehind: false);
            Warn(car.Actor.Forward * -40, Ui.MissileBoosterSprite, fromBehind: true);

            void Warn(Vector3 away, Picture hazard, bool fromBehind) => Ui.OffScreenIndicatorParent.Add(new OffScreenIndicator
            {
                Target = Scenes.Current.Add(new Actor { Position = car.Actor.Position + away }),
                ForegroundSprite = hazard,
                ShowIfBehind = fromBehind,
                ProgressDistance = Player.PositioningCar.ResetDistance + Vector3.Dot(away, car.Actor.Forward),
            });
        });
        Add("Pause", usual, until: () => Player.TotalRaceTime > 6, then: () => Ui.InGameMenu.Show());
        Add("Settings", usual, until: () => Player.TotalRaceTime > 6, then: () =>
        {
            Ui.InGameMenu.Show();
            Ui.InGameMenu.Settings();
        });
        Add("Finish", usual with { Laps = 1, Pole = 1, PlayerCar = "s_77", OpponentBoosters = [] },
            until: () => Player.PositioningCar.GetSafeResetDistance() > PositioningCar.LapLength - 30);
        Add("Quit", usual with { League = "harbour" }, until: () => Player.TotalRaceTime > 6, then: AskBeforeLeaving);
        Add("QuitFree", usual with { League = "trainer" }, until: () => Player.TotalRaceTime > 6, then: AskBeforeLeaving);
        Add("QuitSeries", usual, until: () => Player.TotalRaceTime > 6, then: () =>
        {
            RaceSettings.selectedLootInfo.tracks.Add(RaceSettings.selectedLootInfo.tracks[0]);
            AskBeforeLeaving();
        });
        Add("BossGrid", boss, until: () => Ui.CountDown.Active);
        Add("Boss", boss, until: () => Player.TotalRaceTime > 4);
        Add("BossElimination", boss with { PlayerCar = "s_77", Laps = 3 }, until: () => GameController.Instance.eliminatedCars.Count > 0);
    }

    /// <summary>The bare screens to which no way leads in the game, one below the other.</summary>
    [Pages]
    static void DefineSpare() => Gallery.Add("Spare/RaceScreens", scene =>
    {
        var drifter = new DriftRatingPlayerUI();
        drifter.UpdateData("Marisol", 1250);
        scene.Add(new Field());
        scene.Add(new RaceStartScreen { Top = 120, Height = 100 });
        scene.Add(new LooserScreen { Top = 300 });
        scene.Add(new WinnerScreen { Top = 740, Height = 100 });
        scene.Add(new RaceEndGameStatisticsUI { Top = 920 });
        scene.Add(drifter).Top = 1100;
    });

    static void AskBeforeLeaving()
    {
        Ui.InGameMenu.Show();
        Ui.OnPressedStopGame();
    }

    static void Add(string name, QuickRace race, Func<bool> until, Action? then = null) => Gallery.Add($"Race/{name}", _ =>
    {
        const float longestRace = 400;
        race.Load();
        QuickRace.PlayUntil(until, atMost: longestRace);
        then?.Invoke();
    });
}
