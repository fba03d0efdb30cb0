namespace Kerbstorm;

/// <summary>Fires a missile at the nearest car ahead.</summary>
public class Missile : Booster
{
    public override bool AcceptsUse() => !CarAbilityController.nonExposeable;
    protected override void StartEffect() => CarAbilityController.ImplementMissileAbility(this);
    public override void ImplementSpecialAbility() => Log.Debug("No perk can fire a missile.");
    public override string GetInfoText() => "No in Use";
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldAiUseMissile(this);
}
