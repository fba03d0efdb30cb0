namespace Kerbstorm;

/// <summary>A booster that a level opens.</summary>
public sealed class UnlockedBooster : UnlockedCard
{
    public void SetUnlockedBooster(BoosterPreset booster) =>
        Show(booster.abilitySprite, booster.Title, Texts.Find("Abilities", booster.AbilityName));
}
