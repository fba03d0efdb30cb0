namespace Kerbstorm;

public class MissionCompletedTutorialEvent : MessageEvent
{
    public bool secondPartOfTutorial;

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var lesson = overlay.tutorialMisisonCompetedMessageEventPopup;
        lesson.secondPartOfTutorial = secondPartOfTutorial;
        overlay.Show(lesson);
    }
}
