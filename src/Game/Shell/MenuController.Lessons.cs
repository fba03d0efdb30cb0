namespace Kerbstorm;

/// <summary>The steps of the menu's tutorial that other screens start.</summary>
public partial class MenuController
{
    public void StartLootSlotTutorial() => Lessons().StartLootSlotTutorial();
    public void StartLootTutorial() => Lessons().OpenLootTutorial();
    public void StartQualifyAgainTutorial() => Lessons().QualifyAgainTutorial();
    public void StartFourthBoosterSelectTutorial() => Lessons().StartForthBoosterTutorail();
    public void StartThirdPartCoroutine() => Lessons().ChangeNameTutorialStart();
    public void StartMissionCompletedTutorial() => Lessons().StartMissionTutorial();
    public void StartMakeRaceTutorial() => Lessons().StartMakeRaceTutorial();
    public void StartCollectTutorial() => Lessons().StartCollectTutorial();
    public void StartGarageTutorial() => Lessons().GarageTutorial();

    TutorialCarSelectMode Lessons()
    {
        tutorialCarSelectMode.Active = true;
        return tutorialCarSelectMode;
    }
}
