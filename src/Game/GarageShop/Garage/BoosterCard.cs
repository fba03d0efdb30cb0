namespace Kerbstorm;

/// <summary>A booster in the garage's list.</summary>
public sealed class BoosterCard : GarageCard
{
    public static readonly Vector2 LeastSize = new(204, 276);

    const float WindowHeight = 164;

    public BoosterCard() : base(WindowHeight)
    {
        Pressed = () => OnPressedToCard?.Invoke(this);
        Tones = TonePair.Boosters;
        Portrait.Top = 38;
        Portrait.Bottom = 14;
    }

    public Action<BoosterCard>? OnPressedToCard { get; set; }

    public void SetAbilityViewCard(PlayerBoosterData booster)
    {
        var preset = GameData.FindBooster(booster.boosterID)!;
        Name = preset.Title;
        Title.Text = preset.Title;
        Portrait.Picture = preset.abilitySprite;
        Level = booster.isCollected ? booster.boosterLevel : null;
        IsNew = booster.IsUnseen;
        if (booster is { isCollected: false, isUnlockable: false })
            AbilityUnlockedText(GameData.GetRegimeTrophyNameFromLevel(booster.collectableLevel));
        else if (booster.IsMaximumLevelReached)
            ShowTopLevel();
        else
            ShowProgress(booster.CollectedAmountOfCardAtThisLevel, booster.NeededAmountCollectedThisLevel, booster.IsReadyToUpgrade);
    }

    void AbilityUnlockedText(string levelName) => ShowLock(Texts.Fill(MenuWords.Word("Garage_ReachLevel"), levelName));
}
