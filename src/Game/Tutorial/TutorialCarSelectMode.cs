namespace Kerbstorm;

public sealed class TutorialCarSelectMode : Element
{
    public IEnumerator<Wait> StartTutorialCarSelectModeCoroutine()
    {
        yield break;
    }

    public void OpenLootTutorial() { }
    public void ActivateButtons() { }
    public void QualifyAgainTutorial() { }
    public void StartForthBoosterTutorail() { }
    public void ChangeNameTutorialStart() { }
    public void StartMissionTutorial() { }
    public void StartMakeRaceTutorial() { }
    public void StartCollectTutorial() { }
    public void GarageTutorial() { }
}
