namespace Tools;

/// <summary>Sits in the player's car and uses every booster when it is worth it, and the rage when it is full. It never swipes.</summary>
sealed class SensiblePlayer : Component
{
    protected override void OnFrame()
    {
        if (!GameController.Instance.AbilitiesActivated || Object.Get<CarController>().CarAbilityController is not { } abilities)
            return;
        foreach (var booster in abilities.CarAbilities)
            if (booster.Usable && IsWorthIt(booster))
                abilities.ImplementAbility(booster);
        if (abilities.ShouldUseRage())
            abilities.rageObserver.ActivateRage();
    }

    /// <summary>Opponents never beam, fire missiles at nobody, and save their oil for tight bends.</summary>
    static bool IsWorthIt(Booster booster) => booster switch
    {
        Beam => true,
        Missile => booster.CarAbilityController.FindMissileTarget() != null,
        SlickAbility => GameController.Standings.CarsStatistics[^1].Car != GameController.PlayerCar,
        _ => booster.ShouldAiUseAbility(),
    };
}
