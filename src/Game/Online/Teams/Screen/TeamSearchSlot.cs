namespace Kerbstorm;

/// <summary>A team that the search has found.</summary>
public sealed class TeamSearchSlot : Element
{
    readonly BoardRow row = new();
    FBGLeaderboardEntry model = new();

    static TeamSearchSlot() => Statics.EmptiedBy(() => SlotClicked = null);

    public TeamSearchSlot() => Add(row).Pressed = OnSlotClicked;

    public static event Action<FBGLeaderboardEntry>? SlotClicked;

    public void ChangeModel(FBGLeaderboardEntry team)
    {
        model = team;
        row.Show(team.Line(rank: 0), Icons.Trophy);
    }

    public void OnSlotClicked() => SlotClicked?.Invoke(model);
}
