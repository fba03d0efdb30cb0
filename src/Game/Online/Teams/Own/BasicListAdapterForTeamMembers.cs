namespace Kerbstorm;

/// <summary>The members of the player's team.</summary>
public sealed class BasicListAdapterForTeamMembers : ListAdapter<TeamMate>
{
    readonly RecyclingList<TeamMemberSlot> list;

    public BasicListAdapterForTeamMembers() => list = Add(new RecyclingList<TeamMemberSlot>
    {
        RowHeight = BoardRow.Step,
        Fill = (row, index) => row.ChangeModel(Data[index]),
    });

    public void ReInit() => SetItems(PlayfabTeamController.TeamMates);

    protected override void FillRows() => list.Count = Data.Count;
}
