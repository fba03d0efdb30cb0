namespace Kerbstorm;

/// <summary>A window in which something is chosen, unless it is locked: behind a price, or behind a track.</summary>
public abstract class WindowWithShopLogic : WindowWithShowHideAnimators
{
    public readonly Button SelectButton = new("Interface", "Race") { Bottom = 40, Kind = ButtonKind.Primary };
    public readonly Row LockedHolder = new() { Bottom = 500, Gap = Space.Gap, Active = false };
    public readonly Chip PriceText = new("", 52), CompleteTrackText = new("", 52);

    public ButtonState UnlockedState = new(new("Interface", "Race"), ButtonKind.Primary);
    public ButtonState MoneyLockState = new(new("Interface", "Buy"), ButtonKind.Positive);
    public ButtonState TrackLockState = new(new(MainMenuUI.Table, "Locked"), ButtonKind.Off);

    protected WindowWithShopLogic()
    {
        LockedHolder.Add(new Image(Showpieces.ShutLock) { Size = new(50, 60) });
        LockedHolder.Add(PriceText);
        LockedHolder.Add(CompleteTrackText);
        Add(LockedHolder);
        Add(SelectButton);
    }

    public void RefreshButtonState(LockedContent content)
    {
        bool isLocked = !content.IsUnlocked;
        LockedHolder.Active = isLocked;
        PriceText.Active = isLocked && content.GetUnlockType == UnlockType.UnlockByMoney;
        CompleteTrackText.Active = isLocked && content.GetUnlockType == UnlockType.UnlockByTrackComleted;
        SelectButton.Interactable = !isLocked || PriceText.Active && content.CanUnlock;
        if (!isLocked)
            SetButtonState(UnlockedState, OnSelect);
        else if (PriceText.Active)
            OfferForMoney(content);
        else
            NameTrack(content.GetCompleteTrackForUnlock);
    }

    public void SetButtonState(ButtonState state, Action? click)
    {
        SelectButton.Pressed = click;
        SelectButton.Kind = state.ColorBlock;
        SelectButton.Phrase = state.ButtonStr;
    }

    protected abstract void OnSelect();

    void OfferForMoney(LockedContent content)
    {
        PriceText.Text = Texts.Fill(Texts.Find(MainMenuUI.Table, "Money"), content.GetPrice);
        SetButtonState(MoneyLockState, () =>
        {
            if (content.TryUnlock())
                RefreshButtonState(content);
        });
    }

    void NameTrack(TrackPreset? track)
    {
        string pattern = Texts.Find(MainMenuUI.Table, "TrackToComplete");
        CompleteTrackText.Text = Texts.Fill(pattern, track?.m_TrackName, track?.m_RegimeSettings?.RegimeCaption);
        SetButtonState(TrackLockState, null);
    }
}
