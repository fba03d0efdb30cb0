namespace Kerbstorm;

/// <summary>Answers the hit of one booster with a free use of another.</summary>
public class AfterExposedTriggerBoosterPerk(PerkTemplate data) : Perk
{
    public Booster booster = null!;
    public float duration = data.Number(nameof(duration));
    public string useBoosterAfterTrigger = data.Text(nameof(useBoosterAfterTrigger));
    public string exposedBoosterId = data.Text(nameof(exposedBoosterId));
    public bool notActivated;
    public float coolDownTime = data.Number(nameof(coolDownTime));

    public override void InitPerk(CarAbilityController carAbilityController)
    {
        base.InitPerk(carAbilityController);
        booster = MakeBooster(useBoosterAfterTrigger);
    }

    public override void AfterExposedTriggerBooster(Booster hit)
    {
        if (notActivated || hit.boosterId != exposedBoosterId)
            return;
        booster.durationAtPlayer = booster.durationAtOpponent = duration;
        booster.ImplementSpecialAbility();
    }

    public override void HandleUsed()
    {
        Used?.Invoke(coolDownTime);
        notActivated = true;
        this.MakeWaitRoutine(coolDownTime, () => notActivated = false);
    }
}
