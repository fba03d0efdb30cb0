namespace Kerbstorm;

/// <summary>A booster can be collected from now on.</summary>
public class BoosterOpenedMessage : MessageEvent
{
    public string boosterId = "";

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = overlay.Make<BoosterUnLockedMessageView>(BoosterUnLockedMessageView.Path);
        view.SetBoosterUnlocked(boosterId);
        overlay.Show(view);
    }
}
