namespace Kerbstorm;

/// <summary>Takes the own car ahead along the track in one leap.</summary>
public class Beam : TriggerableBooster
{
    public override bool AcceptsUse() => CarAbilityController.CanBeam;
    protected override void StartEffect() => CarAbilityController.ImplementBeamAbility(this);
    protected override void StartSpecialEffect(Action accepted) => CarAbilityController.ImplementSpecialBeamAbility(this, accepted, null);
    public override string GetInfoText() => "BEAN NO In use";
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldAiUseBeam(this);
}
