namespace Kerbstorm;

/// <summary>The lessons that start on the hub: garage, play button, missions and the player's name.</summary>
partial class TutorialCarSelectMode
{
    const string CarOfGarageLesson = "s_1";

    public void GarageTutorial() => Run(TeachGarage());
    public void StartMakeRaceTutorial() => Run(TeachPlayButton());
    public void StartMissionTutorial() => Run(TeachMission());
    public void ChangeNameTutorialStart() => Run(TeachName());

    public void StartCollectTutorial()
    {
        PlayerProfile.IsCollectTutorialCompleted = true;
        PlayerProfile.IsGarageTutorialCompleted = true;
        PlayerProfile.IsMakeRaceTutorialCompleted = true;
        Hub.EvaluateAcceptButton();
    }

    IEnumerator<Wait> TeachGarage()
    {
        var garage = Menu.Screen<GarageScreen>();
        var showroom = garage.GarageCarPopup;
        using var locked = new MenuLock(Menu.gamepPlayScreen);
        yield return .4f;
        yield return AskForPress(Menu.bottomHeader.GarageButton, "Lesson_Garage");
        Report("Garage Open");
        yield return Wait.Until(() => garage.CarCarsScreen.carCardDictionary.ContainsKey(CarOfGarageLesson), atMost: 1);
        if (!garage.CarCarsScreen.carCardDictionary.TryGetValue(CarOfGarageLesson, out var card))
            yield break;
        garage.CarCarsScreen.scrollParent.Centre(card);
        yield return AskForPress(card, "Lesson_Car");
        if (!showroom.IsShown)
            yield break;
        Report("Open Car Info");
        yield return AskForPress(showroom.carLevelUpButton, "Lesson_Upgrade");
        Report("Upgrade Car");
        PlayerProfile.IsGarageTutorialCompleted = true;
        PlayerProfile.IsMakeRaceTutorialCompleted = false;
        yield return 1.5f;
        Menu.OpenScreen(garage);
        yield return AskForPress(Menu.bottomHeader.bottomButtons.First(tab => tab.baseScreen is PlayScreen), "Lesson_Hub");
        Report("Main Menu Click");
        ReportCompleted("GarageTutorial");
        Hub.EvaluateAcceptButton();
    }

    IEnumerator<Wait> TeachPlayButton()
    {
        if (PlayerProfile.RaceCount == 0)
            yield return 1.5f;
        var play = Hub.acceptButton;
        yield return Wait.Until(() => play.IsShown);
        using var locked = new MenuLock(Hub, Menu.topHeader, Menu.bottomHeader);
        var usual = play.Pressed;
        play.Pressed = () =>
        {
            Hub.OnPressedTutorialAcceptButton();
            ReportCompleted("MakeRace");
            PlayerProfile.IsMakeRaceTutorialCompleted = true;
        };
        try
        {
            yield return AskForPress(play, "Lesson_Play");
        }
        finally
        {
            play.Pressed = usual;
        }
    }

    IEnumerator<Wait> TeachMission()
    {
        var done = MissionController.CurrentMissionsOfPlayer
            .Find(mission => mission.missionCompletedCount == mission.missionTargetCompleteCount);
        if (done == null)
            yield break;
        var screen = Menu.MissionsScreen;
        using (var locked = new MenuLock(Menu.gamepPlayScreen))
        {
            yield return AskForPress(Hub.missionsOpenButton, "Lesson_Missions");
            locked.Add(screen);
            yield return .6f;
            if (screen.missions.Values.FirstOrDefault(row => row.mission.missionId == done.missionId) is { } row)
                yield return AskForPress(row.claimButton, "Lesson_Claim", raised: row);
        }
        yield return Wait.Until(() => !screen.Active);
        Menu.ShowNotify();
    }

    IEnumerator<Wait> TeachName()
    {
        var panel = Menu.profileBadget;
        using var locked = new MenuLock(Menu.gamepPlayScreen, panel);
        panel.closeDeleteAccount = true;
        panel.closeCancel = true;
        try
        {
            yield return .1f;
            yield return AskForPress(Menu.profileBadgetButton, "Lesson_Profile");
            if (!panel.IsShown)
                yield break;
            ReportNameStep(1, "Profile_Icon_Click");
            Report("Profile");
            yield return .4f;
            yield return PlayerProfile.ShowChangeName ? Run(TeachNameField(panel)) : (Wait)2f;
            Report("Change Name");
            yield return AskForPress(panel.closeButton, "Lesson_Close");
            yield return Wait.Until(() => !panel.Active);
        }
        finally
        {
            panel.closeDeleteAccount = false;
            panel.closeCancel = false;
            panel.deleteAccountButton.Active = true;
        }
        ReportNameStep(3, "Profile_Page_Close_Click");
        Report("Profile Close");
        PlayerProfile.IsNameChanged = true;
        ReportCompleted("ChangeName");
        Menu.ShowNotify();
    }

    IEnumerator<Wait> TeachNameField(ProfileBadget panel)
    {
        panel.nameText.Listening = true;
        yield return AskForPress(panel.nameText, "Lesson_Name", raised: panel.nameChangeParent);
        ReportNameStep(2, "Profile_Page_Name_Click");
        yield return Wait.Until(() => !panel.nameText.IsFocused);
        PlayerProfile.ShowChangeName = false;
    }

    static void ReportNameStep(int number, string name) =>
        FirebaseAnalyticController.TutorialStep(6, "Name_Change", number, name, isEnd: number == 3);
}
