namespace Kerbstorm;

/// <summary>One booster is ready again sooner.</summary>
public class ReduceCoolDownPerk(PerkTemplate data) : Perk
{
    public float recudecePercentage = data.Number(nameof(recudecePercentage));
    public string boosterId = data.Text(nameof(boosterId));

    public override void InitPerk(CarAbilityController carAbilityController)
    {
        base.InitPerk(carAbilityController);
        foreach (var booster in carAbilityController.CarAbilities.Where(booster => booster.boosterId == boosterId))
        {
            booster.coolDownTime *= 1 - recudecePercentage;
            booster.OnBoosterStartUsed += _ => HandleUsed();
        }
    }

    public override void HandleUsed() => Used?.Invoke(Lasting);
}
