namespace Kerbstorm;

/// <summary>Starts the lesson of the player's name. It needs the hub, so the other messages wait.</summary>
public class ChangeNameTutorialMessageEvent : MessageEvent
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
        MenuController.Instance.StartThirdPartCoroutine();
    }
}
