namespace Tests;

/// <summary>From the first screen through the loader into a race, and back.</summary>
public class FrontDoorTests : RaceTest
{
    static RaceSetupUI Door => Scenes.Find<RaceSetupUI>()!;
    static LoadingScreenUI Loader => LoadingScreenUI.Instance!;

    static void Open()
    {
        Scenes.Load(MenuController.SceneName);
        Host.Advance(.1f);
    }

    static T Named<T>(string name) where T : Element => Scenes.FindAll<T>().Last(element => element.Name == name);

    static void Tap(Element element, int times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            Pointer.Tap(element);
            Host.Advance(.3f);
        }
    }

    static void Tap(string name) => Tap(Named<Element>(name));

    static void Launch()
    {
        Keyboard.Press(Key.Enter);
        Host.Advance(0);
        PlayUntil(() => LoadingScreenUI.Instance == null, atMost: 10);
    }

    [Fact]
    public void Enter_starts_a_race_behind_a_bar_that_only_grows_and_leaving_it_leads_back()
    {
        Open();
        Assert.False(SoundController.Instance.gameMusicAudioSource.Mute);
        double began = Time.RealNow;
        Keyboard.Press(Key.Enter);
        Keyboard.Press(Key.Enter);
        Host.Advance(0);
        Assert.Single(Scenes.FindAll<LoadingScreenUI>());
        PlayUntil(() => GameController.InGameScene, atMost: 1); // the track does not wait for the card to be read
        var shown = new List<float>();
        PlayUntil(() =>
        {
            shown.Add(Loader.fullBar.Value);
            return LoadingScreenUI.IsLoaded;
        });
        Assert.InRange(Time.RealNow - began, 4, 4.1);
        Assert.Equal(shown.Order(), shown);
        Assert.Equal((true, "100%"), (shown.Contains(.63f), Loader.LoadedProcentText.Text));

        PlayUntil(() => GameController.RaceIsStarted, atMost: 5);
        Assert.Equal((6, 3, 1, true), (Cars.Count, Player.CarAbilityController!.CarAbilities.Count, PlayerProfile.PerfectLaunchBoosterCount, RaceSettings.IsTest));
        Assert.Null(LoadingScreenUI.Instance);
        GameUiController.Instance!.QuitGameButtonPressed();
        Host.Advance(.1f);
        Assert.True(Door.IsShown);
    }

    [Fact]
    public void What_is_chosen_is_remembered_and_is_what_races()
    {
        Open();
        Tap("NextCar");
        Tap("NextTrack");
        Tap(Named<Stepper>("Laps").More);
        Tap("Slot1");
        Tap("Shockwave"); // it was in the third slot
        Tap("Rivals");
        Tap(Named<Stepper>("RacerCount").More, times: 5); // one too many
        var rows = Scenes.FindAll<RacePairTest>();
        Tap(rows[0].pollPositionInputField.Less, times: 4); // likewise
        Tap(rows[1].abilityToggle);
        var car = Door.Race.Player.Car;
        var track = Door.Race.Tracks[1];
        var cars = Door.Race.Racers.ConvertAll(racer => racer.Car.m_CarId);

        Open();
        Launch();
        var racers = RaceSettings.selectedLootInfo.GetAllRacers();
        Assert.Equal((track.TrackSceneName, 3, 10), (Scenes.Current.Name, WorldLoading.LapsCount, Cars.Count));
        Assert.Equal((car.m_CarId, 1), (racers[0].racerCar.racerCarId, racers[0].pollPosition));
        Assert.Equal(GameData.GetLeagues().NormalLeagues[0].leagueId, RaceSettings.selectedLeague.leagueId);
        Assert.Equal(cars, racers.Select(racer => racer.racerCar.racerCarId));
        Assert.Equal(Enumerable.Range(1, 10), racers.Select(racer => racer.pollPosition).Order());
        Assert.Equal(["shockwave_1", "missile_01", "turbo_1"], Player.CarAbilityController!.CarAbilities.Select(booster => booster.boosterId));
        Assert.Empty(racers[1].AbilityDatas);
        Assert.Equal(["sleep_1", "slick_1", "turbo_1"], racers[2].AbilityDatas.Select(booster => booster.boosterID).Order());
        Host.Advance(6);
    }

    [Theory]
    [InlineData(6, true)]
    [InlineData(1, false)] // nobody whose place a boss could take
    public void A_boss_race_shows_the_boss_instead_of_the_track(int racers, bool hasBoss)
    {
        Open();
        Tap("Rivals");
        Tap("Boss");
        Door.UpdateRacerCount(racers);
        Tap("Race");
        Assert.Equal((hasBoss, !hasBoss), (Loader.loadingBossInfoParent.IsShown, Loader.loadedTrackInfoParent.IsShown));
        PlayUntil(() => GameController.InGameScene && GameController.RaceIsStarted, atMost: 10);
        Assert.Equal(hasBoss, RaceSettings.selectedLootInfo.opponentRacers.Exists(racer => racer.isBossRacer));
    }

    [Fact]
    public void A_stored_race_that_no_longer_fits_the_tables_still_starts()
    {
        PlayerProfile.RaceSetupDataAdd(new()
        {
            regimeName = GameData.AllRegimes[0].regimeName,
            trackName = "Gone",
            lapCount = -2,
            racerCount = 2,
            carIds = ["gone", "s_1"],
            abilityState = [true, true],
            pollPositions = [7, 7],
        });
        Open();
        Launch();
        Assert.Equal(1, WorldLoading.LapsCount);
        Assert.Equal([1, 2], RaceSettings.selectedLootInfo.GetAllRacers().Select(racer => racer.pollPosition));
    }

    [Fact]
    public void Developers_race_against_numbered_rivals()
    {
        Session.IsDeveloper = true;
        try
        {
            new TestRace().Fill();
        }
        finally
        {
            Session.IsDeveloper = false;
        }
        Assert.Equal(["Test 2", "Test 3", "Test 4", "Test 5", "Test 6"], RaceSettings.selectedLootInfo.opponentRacers.Select(racer => racer.leaderboardRacerInfo.racerName));
    }

    [Fact]
    public void A_paused_race_can_be_loaded_again_and_begins_afresh()
    {
        Start(Quiet with { Cars = 2, Screen = true, Boosters = ["turbo_1"] }, 5);
        var before = Director;
        EndGameResultObserver.BoosterUsed(Player.CarAbilityController!.CarAbilities[0]);
        Assert.True(RaceSettings.selectedLootInfo.playerRace.racerCurrentComboScore > 0);
        Time.Scale = 0;
        LoadingScreenUI.ReloadCurrentScene();
        PlayUntil(() => LoadingScreenUI.IsLoaded, atMost: 5);
        Assert.Equal((false, 2, "0"), (before.Alive, Cars.Count, GameUiController.Instance!.totalComboView.scoreText.Text));
        Assert.Empty(EndGameResultObserver.keyValuePairs);
    }

    [Fact]
    public void Any_key_goes_on_once_and_without_a_race_there_is_no_card()
    {
        Show(new AttentionUI());
        for (int i = 0; i < 2; i++)
        {
            Keyboard.Press(Key.X);
            Host.Advance(0);
        }
        Assert.False(Assert.Single(Scenes.FindAll<LoadingScreenUI>()).loadedTrackInfoParent.IsShown);
        PlayUntil(() => LoadingScreenUI.Instance == null, atMost: 3);
        Assert.True(Door.IsShown);
    }
}
