namespace Kerbstorm;

/// <summary>Plays all waiting coins and stars together.</summary>
public class AutomaticCollectMessageEvent : MessageEvent
{
    public List<MessageEvent> collectableMesages = [];

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay) => overlay.Show(overlay.automaticCollectMessageEventPopup);
}
