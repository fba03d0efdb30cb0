using Backend;

namespace Kerbstorm;

/// <summary>Shows the list of the tournament for a moment, and where the player stands in it.</summary>
public sealed class TournamentRankUpdateMessageEventPopup : Popup
{
    public const string Path = "Popups/NotifyPopups/TournamentRankUpdateMessageEventPopup";
    const float Seconds = 3;

    readonly Column rows = new();
    readonly ScrollView list;

    public TournamentRankUpdateMessageEventPopup()
    {
        list = new() { Left = 16, Right = 16, Top = 64, Bottom = 24, Content = rows };
        Add(new Panel(MenuWords.Word("Tournament_Title")) { Size = new(690, 920), Children = [list] });
    }

    public void SetTournamentUpdateMessageEventPopup(TournamentRankMessageData data)
    {
        rows.DestroyChildren();
        foreach (var (position, entry) in data.allPlayerLeadearBoardEntry.Index())
            rows.Add(RowOf(entry, position));
    }

    protected override void OnShown()
    {
        if (rows.AllBelow<TournamentMessageEventRibbon>().Find(row => row.IsPlayer) is { } own)
            list.Centre(own);
        After(Seconds, Close);
    }

    static TournamentMessageEventRibbon RowOf(LeaderboardEntry entry, int position)
    {
        var row = new TournamentMessageEventRibbon();
        var result = PlayfabTournamentsController.GetTournamentResultFromRank(new() { Position = position });
        row.PrizeRibbon.SetPrizes(result.AsPrize());
        var flag = GameData.GetNewFlag(PlayFabLoginController.FlagOf(entry.Profile))!;
        row.UpdateLeaderboardPlayerScoreRibbon(
            position + 1,
            GameData.GetDisplayName(entry.DisplayName ?? ""),
            Numbers.Write(entry.Value),
            flag);
        if (entry.PlayerId == PlayFabLoginController.UniqePlayfabId)
            row.SetBackGroundAsPlayer();
        else
            row.SetBackGroundNormal();
        return row;
    }
}
