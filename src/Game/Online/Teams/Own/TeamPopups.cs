namespace Kerbstorm;

/// <summary>The popups of a team's tab. They stand in the menu, in front of its bars, and close when their tab goes.</summary>
sealed class TeamPopups : Component
{
    readonly List<Popup> popups = [];

    public T Keep<T>(T popup) where T : Popup
    {
        popups.Add(popup);
        return MenuController.Instance.Kept(popup);
    }

    protected override void OnHidden()
    {
        foreach (var popup in popups)
            popup.CloseAtOnce();
    }
}
