namespace Kerbstorm;

/// <summary>Multiplies the drag of the car one place ahead by its power.</summary>
public class Sabotage : TriggerableBooster
{
    /// <summary>Seconds that the perk added to the last use.</summary>
    public float extraPerkTime;

    public override bool AcceptsUse() => FindTarget() != null && !CarAbilityController.nonExposeable;

    protected override void StartEffect()
    {
        if (FindTarget() is { } target)
            CarAbilityController.SabotageMode(this, target);
    }

    protected override void StartSpecialEffect(Action accepted)
    {
        if (FindTarget() is { } target)
            CarAbilityController.ImplementSpecialSabotageAbility(this, target, accepted, null);
    }

    public override string GetInfoText() => "No in use";
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldAiUseSabotage(this);

    CarController? FindTarget()
    {
        var target = CarAbilityController.ImplementableSabotage();
        if (target == null)
            DontNeedUseMesssage?.Tell("noNeedMEssage", "THERE IS NO CAR INFRONT OF YOU!");
        return target;
    }
}
