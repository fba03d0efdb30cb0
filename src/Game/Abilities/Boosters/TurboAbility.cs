namespace Kerbstorm;

/// <summary>Multiplies the pull of the own car by its power.</summary>
public class TurboAbility : TriggerableBooster
{
    public override void InitChild() => CarAbilityController.CarController.MaximumExternalCross = abilityEffectPower;
    protected override void StartEffect() => CarAbilityController.TurboMode(this);
    protected override void StartSpecialEffect(Action accepted) => CarAbilityController.ImplementSpecialTurboAbility(this, accepted, null);
    public override void ShowAbility() => CarAbilityController.ShowTurboAbility(this);
    public override void BreakShowAbility() => CarAbilityController.BreakShowTurboAbility(this);
    public override string GetInfoText() => "Turbo " + abilityEffectPower;
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseTurbo(this);
}
