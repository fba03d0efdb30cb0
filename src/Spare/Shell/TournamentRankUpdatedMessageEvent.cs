namespace Kerbstorm;

/// <summary>The player has moved in the tournament.</summary>
public class TournamentRankUpdatedMessageEvent : MessageEvent
{
    public required TournamentRankMessageData tournamentRankMessageData;

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = overlay.Make<TournamentRankUpdateMessageEventPopup>(TournamentRankUpdateMessageEventPopup.Path);
        view.SetTournamentUpdateMessageEventPopup(tournamentRankMessageData);
        overlay.Show(view);
    }
}
