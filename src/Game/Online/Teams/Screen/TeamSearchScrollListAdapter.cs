namespace Kerbstorm;

/// <summary>The team of a name. It stays until another is found.</summary>
public sealed class TeamSearchScrollListAdapter : ListAdapter<FBGLeaderboardEntry>
{
    const float LongestWait = 6;

    readonly RecyclingList<TeamSearchSlot> list;
    readonly Label reason = new("Interface", "Teams_SearchHint")
    {
        Left = 24,
        Right = 24,
        Top = 0,
        Bottom = 8,
        Wraps = true,
        Style = Style.Body,
        Colour = Tone.TextSoft,
    };

    public TeamSearchScrollListAdapter()
    {
        list = new() { RowHeight = BoardRow.Step, Fill = (row, index) => row.ChangeModel(Data[index]) };
        Children = [list, reason];
    }

    public void FetchMoreItemsFromDataSourceAndUpdate(string teamName)
    {
        var found = WhileAlive<FBGLeaderboardEntry>(team => OnDataRetrieved([team]));
        var failed = WhileAlive(Fail);
        RequestLoadingUI.ShowFor(LongestWait);
        PlayfabTeamController.SearchTeamWithName(teamName, group => FirebaseRealTimeDatabaseMethods.GetTeam(group.Id, found, failed), failed);
    }

    public void RetrieveDataAndUpdate(string teamName) => FetchMoreItemsFromDataSourceAndUpdate(teamName);

    public void OnDataRetrieved(List<FBGLeaderboardEntry> teams)
    {
        RequestLoadingUI.CompleteEvent();
        SetItems(teams);
        list.PopUp();
    }

    protected override void FillRows()
    {
        list.Count = Data.Count;
        reason.Active = Data.Count == 0;
    }

    void Fail()
    {
        RequestLoadingUI.CompleteEvent();
        Cue.Play("refused");
        reason.Text = MenuWords.Word("Teams_NotFound");
        Shake(2, .4f, swings: 3);
    }
}
