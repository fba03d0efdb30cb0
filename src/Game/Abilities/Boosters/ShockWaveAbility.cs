namespace Kerbstorm;

/// <summary>Throws all cars in range outward.</summary>
public class ShockWaveAbility : TriggerableBooster
{
    protected override void StartEffect() => CarAbilityController.ShockWaveMode(this);
    protected override void StartSpecialEffect(Action accepted) => CarAbilityController.ImplementSpecialShockWaveAbility(this, accepted, null);
    public override void ShowAbility() => CarAbilityController.ShowShockWaveAbility(this);
    public override void BreakShowAbility() => CarAbilityController.BreakShowShockWaveAbility(this);
    public override string GetInfoText() => "Shock Wave " + abilityEffectPower + "NW";
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseShockWave(this);
}
