namespace Tests;

public class RaceTestScreenTests : SetupTest
{
    static RaceSetupUI Screen => Menu.playScreen.raceSetupUi;

    static void Open(Action? prepare = null)
    {
        OpenMenu(new() { PerfectLaunches = 0 }, prepare);
        Hub.OnPressedTestButton();
    }

    [Fact]
    public void Wrong_numbers_are_refused_and_what_is_typed_races_and_is_remembered()
    {
        Open();
        Press("SET RACERS");
        Assert.Equal((true, false), (Screen.lapCountInputField.IsFlashing, Screen.racerSetupParent.IsShown));
        Type(Screen.lapCountInputField.Box, "2");
        Type(Screen.racerCountInputField.Box, "3");
        Type(Screen.racerCountInputField.Box, "11");
        Assert.Equal(3, Screen.racerCount);
        Press(Screen.trackDropDown);
        Press(Screen.trackPresets[1].m_TrackName);
        var track = Screen.selectedTrack;
        Press("SET RACERS");

        Type(Screen.Entries[0].pollPositionInputField.Box, "3");
        Play(1.1f);
        Press("RACE");
        Assert.All(Screen.Entries, entry => Assert.True(entry.pollPositionInputField.IsFlashing));
        Assert.Null(LoadingScreenUI.Instance);
        Type(Screen.Entries[2].pollPositionInputField.Box, "1");
        Press(Screen.Entries[1].abilityToggle);
        Press("RACE");

        PlayUntil(() => GameController.InGameScene && GameController.RaceIsStarted);
        Assert.Equal([(3, 0), (2, 3), (1, 0)], Race.GetAllRacers().Select(racer => (racer.pollPosition, racer.AbilityDatas.Count)));
        Assert.Equal((track, 2, true, 0), (WorldLoading.LoadingTrack, WorldLoading.LapsCount, RaceSettings.IsTest, PlayerProfile.PerfectLaunchBoosterCount));
        Assert.Equal([3, 2, 1], RaceSetupUI.GetRaceTestSetupData()!.pollPositions);
    }

    [Fact]
    public void A_stored_race_comes_back_as_far_as_it_fits_the_tables()
    {
        Open(() => PlayerProfile.RaceSetupDataAdd(new()
        {
            regimeName = GameData.AllRegimes[0].regimeName,
            trackName = "Gone",
            lapCount = 4,
            racerCount = 2,
            carIds = ["gone", "s_23"],
            abilityState = [false, true],
            pollPositions = [7, 1],
        }));
        Press("SET RACERS");
        var entries = Screen.Entries.Select(entry => (entry.carId, entry.abilityToggle.IsOn, entry.pollPosition));
        Assert.Equal([(GameData.AllAvailableCars[0].m_CarId, false, 1), ("s_23", true, 1)], entries);
        Press(Key.Escape);
        Press(Key.Escape);
        Assert.True(Hub.IsShown);
    }
}
