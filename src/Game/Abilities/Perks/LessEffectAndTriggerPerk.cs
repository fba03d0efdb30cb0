namespace Kerbstorm;

/// <summary>Some boosters do less to the car, and touching another car fires one for free, as often as that booster's cooldown allows.</summary>
public class LessEffectAndTriggerPerk(PerkTemplate data) : Perk
{
    public List<string> idOfBoosters = data.Texts(nameof(idOfBoosters));
    public float lessEffectPercentage = data.Number(nameof(lessEffectPercentage));
    public string idOfBoosterForTrigger = data.Text(nameof(idOfBoosterForTrigger));
    public float coolDownTime = data.Number(nameof(coolDownTime));
    public bool notActivated;

    public override void InitPerk(CarAbilityController carAbilityController)
    {
        base.InitPerk(carAbilityController);
        var booster = MakeBooster(idOfBoosterForTrigger);
        booster.InitAbiltyData(PlayerProfile.GetPlayerAbilityData(idOfBoosterForTrigger));
        booster.OnBoosterStartUsed += Rest;
        triggeredBoosters.Add(booster);
        carAbilityController.CarController.OnCrashedOtherCar += OnCarTouched;
    }

    public override void OnCarTouched()
    {
        if (!notActivated)
            triggeredBoosters[0].ImplementSpecialAbility();
    }

    public override float GetLessEffectPercentage(Booster booster) => idOfBoosters.Contains(booster.boosterId) ? lessEffectPercentage : 0;
    public override void HandleUsed() => Used?.Invoke(Lasting);

    void Rest(Booster _)
    {
        Used?.Invoke(coolDownTime);
        notActivated = true;
        this.MakeWaitRoutine(coolDownTime, () => notActivated = false);
    }
}
