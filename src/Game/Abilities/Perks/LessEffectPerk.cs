namespace Kerbstorm;

/// <summary>Some boosters do less to the car.</summary>
public class LessEffectPerk(PerkTemplate data) : Perk
{
    public List<string> idOfBoosters = data.Texts(nameof(idOfBoosters));
    public float lessEffectPercentage = data.Number(nameof(lessEffectPercentage));

    public override float GetLessEffectPercentage(Booster booster) => idOfBoosters.Contains(booster.boosterId) ? lessEffectPercentage : 0;
    public override void HandleUsed() => Used?.Invoke(Lasting);
}
