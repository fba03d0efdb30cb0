namespace Kerbstorm;

public class ShowTournamentPopupMessageEvent : MessageEvent
{
    public bool closeClaimButton;

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var popup = new TournamentPopup { addOpenTournamentPopup = true, waitForClaim = closeClaimButton };
        popup.OnClaimed = popup.Close;
        overlay.Show(popup);
    }
}
