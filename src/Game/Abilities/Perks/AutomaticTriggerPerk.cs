namespace Kerbstorm;

/// <summary>Fires a booster for free when the car touches another.</summary>
public class AutomaticTriggerPerk(PerkTemplate data) : Perk
{
    public string idOfBooster = data.Text(nameof(idOfBooster));
    public float durationAtPlayer = data.Number(nameof(durationAtPlayer));
    public float durationAtOpponent = data.Number(nameof(durationAtOpponent));
    public float cooldDown = data.Number(nameof(cooldDown));
    public bool activated;

    public override void InitPerk(CarAbilityController carAbilityController)
    {
        base.InitPerk(carAbilityController);
        var booster = MakeBooster(idOfBooster);
        booster.durationAtPlayer = durationAtPlayer;
        booster.durationAtOpponent = durationAtOpponent;
        triggeredBoosters.Add(booster);
        carAbilityController.CarController.OnCrashedOtherCar += OnCarTouched;
        GameController.Instance.OnStartRaceAction += () => activated = true;
    }

    public override void OnCarTouched()
    {
        if (activated)
            triggeredBoosters[0].ImplementSpecialAbility();
    }

    public override void HandleUsed()
    {
        activated = false;
        this.MakeWaitRoutine(cooldDown, () => activated = true);
        Used?.Invoke(cooldDown);
    }
}
