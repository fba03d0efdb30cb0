namespace Kerbstorm;

/// <summary>Leaves oil on the road; the first other car that drives into it loses its rear grip.</summary>
public class SlickAbility : TriggerableBooster
{
    /// <summary>Seconds that the perk added to the last use.</summary>
    public float extraPerkTime;

    protected override void StartEffect() => CarAbilityController.SlickMode(this);
    protected override void StartSpecialEffect(Action accepted) => CarAbilityController.ImplementSpecialSlick(this, accepted, null);
    public override void ShowAbility() => CarAbilityController.ShowSlickAbility(this);
    public override void BreakShowAbility() => CarAbilityController.ShowBreakSlickAbility(this);
    public override string GetInfoText() => "Slick Opponent " + abilityEffectPower;
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseSlick(this);
}
