namespace Kerbstorm;

/// <summary>Follows the use of one booster with a free use of another.</summary>
public class AfterUsedTriggerBoosterPerk(PerkTemplate data) : Perk
{
    public Booster booster = null!;
    public float durationAtOpponent = data.Number(nameof(durationAtOpponent));
    public float durationAtPlayer = data.Number(nameof(durationAtPlayer));
    public float radiusPercentage = data.Number(nameof(radiusPercentage));
    public string afterUsedTriggerBoosterId = data.Text(nameof(afterUsedTriggerBoosterId));
    public string usedBoosterIdBeforeTrigger = data.Text(nameof(usedBoosterIdBeforeTrigger));
    public bool activated;
    public float coolDown = data.Number(nameof(coolDown));

    public override void InitPerk(CarAbilityController carAbilityController)
    {
        base.InitPerk(carAbilityController);
        booster = MakeBooster(afterUsedTriggerBoosterId);
        booster.abilityEffectDistance *= 1 - radiusPercentage;
        booster.durationAtPlayer = durationAtPlayer;
        booster.durationAtOpponent = durationAtOpponent;
        activated = true;
    }

    public override void AfterUsedTriggerBooster(Booster used)
    {
        if (activated && used.boosterId == usedBoosterIdBeforeTrigger)
            booster.ImplementSpecialAbility();
    }

    public override void HandleUsed()
    {
        Used?.Invoke(coolDown);
        activated = false;
        this.MakeWaitRoutine(coolDown, () => activated = true);
    }
}
