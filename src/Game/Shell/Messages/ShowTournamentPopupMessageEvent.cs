namespace Kerbstorm;

public class ShowTournamentPopupMessageEvent : MessageEvent
{
    public bool closeClaimButton;

    public override bool CanShow() => IsPlayScreenOpen;
}
