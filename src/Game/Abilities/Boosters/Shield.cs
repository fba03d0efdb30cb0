namespace Kerbstorm;

/// <summary>Frees the own car of what has hit it, and keeps everything off for a while.</summary>
public class Shield : Booster
{
    public override bool AcceptsUse() => !CarAbilityController.nonExposeable;
    protected override void StartEffect() => CarAbilityController.ImplementShieldAbility(this);
    public override string GetInfoText() => "Shield " + abilityEffectPower;
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldAiUsShield();
}
