namespace Kerbstorm;

/// <summary>A team in a ranking.</summary>
public sealed class TeamListSlot : Element
{
    readonly BoardFace face;
    FBGLeaderboardEntry model = new();

    static TeamListSlot() => Statics.EmptiedBy(() => SlotClicked = null);

    public TeamListSlot() : this(new BoardRow()) { }

    public TeamListSlot(BoardFace face)
    {
        this.face = Add(face);
        Width = face.Width;
        face.Pressed = OnSlotClicked;
    }

    public static event Action<FBGLeaderboardEntry>? SlotClicked;

    public void ChangeModel(FBGLeaderboardEntry team, int index)
    {
        model = team;
        face.Show(team.Line(index + 1), Icons.Trophy);
    }

    public void OnSlotClicked() => SlotClicked?.Invoke(model);
}
