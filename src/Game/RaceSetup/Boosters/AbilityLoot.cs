namespace Kerbstorm;

/// <summary>One booster: in a slot of the set-up, or in the list of all.</summary>
public sealed class AbilityLoot : BoosterBay
{
    public Action<AbilityLoot>? OnLootPressed, OnPressedLook;
    /// <summary>A press on a slot that is still locked.</summary>
    public Action? OnLocked;

    public AbilityLoot(bool isInList) : base(isInList) => lookButton.Pressed = OnPressedLookButton;

    public Pressable lookButton => Look;
    public IconButton changeButton => Change;
    /// <summary>Presses on it and on its look button do nothing, until it is shown anew.</summary>
    public bool closed { get => !Listening; set => Listening = !value; }

    protected override void OnShown() => closed = false;

    public void SetAbilityView(PlayerBoosterData record)
    {
        var booster = GameData.FindBooster(record.boosterID)!;
        Show(booster.Title, booster.abilitySprite);
        if (record.usedCount > 0)
            SetAsNotNew();
        else
            SetAsNew();
        if (record.IsReadyToUpgrade)
            SetAsUpgradable();
        else
            SetAsNonUpgradable();
    }

    public void SetFreeAbilityLoot()
    {
        Show("", null);
        SetAsNotNew();
        SetAsNonUpgradable();
    }

    /// <summary>Its refusal sounds in place of the click.</summary>
    public void SetAsLocked() => IsLocked = Quiet = true;
    public void SetAsUnLocked() => IsLocked = Quiet = false;
    public void SetAsNew() => Marks.IsNew = true;
    public void SetAsNotNew() => Marks.IsNew = false;
    public void SetAsUpgradable() => Marks.IsReady = true;
    public void SetAsNonUpgradable() => Marks.IsReady = false;
    public void SetAsSelected() => IsChosen = true;
    public void SetAsNonSelected() => IsChosen = false;

    public void OnPressedLookButton()
    {
        if (!closed)
            OnPressedLook?.Invoke(this);
    }

    protected override void OnPressed()
    {
        if (IsLocked)
            OnLocked?.Invoke();
        else
            OnLootPressed?.Invoke(this);
    }
}
