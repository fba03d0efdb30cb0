namespace Kerbstorm;

/// <summary>One member in the list of the player's team.</summary>
public sealed class TeamMemberSlot : Element
{
    readonly BoardRow row = new();
    TeamMate model = new();

    static TeamMemberSlot() => Statics.EmptiedBy(() => SlotClicked = null);

    public TeamMemberSlot() => Add(row).Pressed = OnSlotClicked;

    public static event Action<TeamMate>? SlotClicked;

    public void ChangeModel(TeamMate mate)
    {
        model = mate;
        row.Show(LineOf(mate), Icons.Trophy);
    }

    public void OnSlotClicked() => SlotClicked?.Invoke(model);

    internal static BoardLine LineOf(TeamMate mate)
    {
        var flag = GameData.GetFlagSprite(mate.TeamMateFlag)!;
        string role = mate.TeamMateRole == PlayfabTeamController.AdminRoleId ? MenuWords.Word("Teams_Admin") : "";
        return new(0, flag, GameData.GetDisplayName(mate.TeamMateName)!, role, mate.TeamMateTrophy)
        {
            Sign = Icons.Crown,
            IsOwn = mate.TeamMateId == PlayFabLoginController.PlayFabTitleId,
        };
    }
}
