namespace Kerbstorm;

/// <summary>Starts the lesson of the play button. It needs the hub, so the other messages wait.</summary>
public class MakeRaceTutorialMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        if (!IsPlayScreenShown)
        {
            overlay.SkipNewNonCollectableMessage(null, false);
            return;
        }
        overlay.CloseLoudly();
        MenuController.Instance.StartMakeRaceTutorial();
    }
}
