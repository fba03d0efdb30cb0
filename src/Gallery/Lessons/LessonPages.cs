using static Kerbstorm.StagedRace;

namespace Kerbstorm;

/// <summary>The lessons of the first race and of the menu, each played up to where it waits for the player.</summary>
static class LessonPages
{
    static readonly MadeUpPlayer beginner = new() { Level = 2, Races = 3, Coins = 900 };

    static MenuController Menu => MenuController.Instance;

    [Pages]
    static void Define()
    {
        Gallery.Add("Lesson/Sleep", _ => FirstRace(prompts: 1));
        Gallery.Add("Lesson/Slick", _ => FirstRace(prompts: 2));
        Gallery.Add("Lesson/Turbo", _ => FirstRace(prompts: 3));
        Gallery.Add("Lesson/NoControls", _ => NoControls());
        Gallery.Add("Lesson/First", _ => Closing(place: 1));
        Gallery.Add("Lesson/Second", _ => Closing(place: 2));
        Gallery.Add("Lesson/Launch", _ => Launch());
        AddSpare("Spare/LessonWelcome", boxes => boxes.obleraWelcomMessageBox);
        AddSpare("Spare/LessonStart", boxes => boxes.startMessageBox);
        AddSpare("Spare/LessonDeparture", boxes => boxes.pressForBestDeparuterMessageBox);
        AddSpare("Spare/LessonWin", boxes => boxes.winMessageBox);
        Gallery.Add("Lesson/Slot", _ => Slot());
        Gallery.Add("Lesson/OpenNow", _ => OpenNow());
        Gallery.Add("Lesson/FourthBooster", _ => FourthBooster());
        Gallery.Add("Lesson/Qualify", _ => Qualify());
        Gallery.Add("Lesson/Garage", _ => OnHub(menu => menu.StartGarageTutorial()));
        Gallery.Add("Lesson/Play", _ => OnHub(menu => menu.StartMakeRaceTutorial()));
        Gallery.Add("Lesson/Mission", _ => OnHub(TeachMission));
        Gallery.Add("Lesson/Name", _ => OnHub(menu => menu.StartThirdPartCoroutine()));
    }

    static void TeachMission(MenuController menu)
    {
        var mission = MissionController.CurrentMissionsOfPlayer[0];
        mission.missionCompletedCount = mission.missionTargetCompleteCount;
        MissionProfile.SaveCurrentMission(mission);
        menu.StartMissionCompletedTutorial();
    }

    static void StartFirstRace()
    {
        QuickStart.SignIn();
        QuickStart.LoadMenu();
        PlayUntil(() => Scenes.Current.Name == TutorialScene.Name && GameController.RaceIsStarted);
    }

    static void FirstRace(int prompts)
    {
        StartFirstRace();
        AwaitHand();
        for (int i = 1; i < prompts; i++)
            FollowHand();
    }

    static void NoControls()
    {
        StartFirstRace();
        Host.Advance(2);
        Keyboard.Press(Key.Left);
        Host.Advance(3.5f);
    }

    static void Closing(int place)
    {
        FirstRace(prompts: 3);
        Keyboard.Press(Key.Three);
        Host.Advance(.1f);
        Finish(place);
        AwaitHand();
    }

    static void Launch()
    {
        beginner.OpenMenu(() => DepartureTimerBar.IsPerfectLaunchShowed = false);
        new QuickRace { Layout = 1, Screen = true }.Load();
        RaceSettings.IsTest = false;
        AwaitHand();
        Host.Advance(2);
    }

    static void AddSpare(string page, Func<TutorialMessageBoxes, MessageBoxesAnim> box) => Gallery.Add(page, scene =>
    {
        box(scene.Add(new TutorialMessageBoxes())).Active = true;
        Host.Advance(3.5f);
    });

    static void Slot()
    {
        QuickStart.OpenMenuAtThirdStar();
        AwaitHand();
    }

    static void OpenNow()
    {
        Slot();
        FollowHand();
    }

    static void OpenSetup()
    {
        beginner.OpenMenu();
        Host.Advance(1.1f);
        Menu.playScreen.SkipRaceSetupScreenWithTargetLeague(false, GameData.GetLeagues().NormalLeagues[1]);
        Host.Advance(1);
    }

    static void FourthBooster()
    {
        OpenSetup();
        Menu.StartFourthBoosterSelectTutorial();
        AwaitHand();
        Keyboard.Press(Key.Enter);
        PlayUntil(() => Scenes.Find<ObleraNotificationPopup>() is { canPass: true });
        FollowHand();
    }

    static void Qualify()
    {
        OpenSetup();
        Menu.raceSetupScreen.OnPressedOkButton();
        PlayUntil(() => Menu.raceSetupScreen.betSelectTab.IsShown);
        Menu.StartQualifyAgainTutorial();
        AwaitHand();
    }

    static void OnHub(Action<MenuController> start)
    {
        beginner.OpenMenu();
        Host.Advance(1.1f);
        start(Menu);
        AwaitHand();
    }

    static void FollowHand()
    {
        if (Scenes.Find<TutorialHand>()?.Target is { } control)
            Pointer.Tap(control);
        else
            Keyboard.Press(Key.Enter);
        Host.Advance(.1f);
        AwaitHand();
    }

    static void AwaitHand()
    {
        PlayUntil(() => Scenes.Find<TutorialHand>() != null);
        Host.Advance(.5f);
    }
}
