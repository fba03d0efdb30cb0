namespace Kerbstorm;

/// <summary>Divides the pull of all cars in range by its power.</summary>
public class SleepAbility : TriggerableBooster
{
    /// <summary>Seconds that the perk added to the last use.</summary>
    public float extraPerkTime;

    protected override void StartEffect() => CarAbilityController.SleepMode(this);
    protected override void StartSpecialEffect(Action accepted) => CarAbilityController.ImplementSpecialSleepAbility(this, accepted, null);
    public override void ShowAbility() => CarAbilityController.ShowSleepAbility(this);
    public override void BreakShowAbility() => CarAbilityController.BreakShowAbility(this);
    public override string GetInfoText() => "SLEEP " + abilityEffectPower;
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseSleep(this);
}
