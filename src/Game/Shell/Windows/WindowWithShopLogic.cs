namespace Kerbstorm;

/// <summary>A window in which something is chosen, unless it is locked.</summary>
public abstract class WindowWithShopLogic : WindowWithShowHideAnimators
{
    public readonly Button SelectButton = new("Interface", "Race") { Bottom = 40, Kind = ButtonKind.Primary };

    protected WindowWithShopLogic() => Add(SelectButton).Pressed = OnSelect;

    public void RefreshButtonState(LockedContent content) => SelectButton.Interactable = content.IsUnlocked;

    protected abstract void OnSelect();
}
