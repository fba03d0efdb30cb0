namespace Kerbstorm;

/// <summary>Uses each booster in the first moment that is good for it.</summary>
public class MasterAgent(CarAbilityController car) : OpponentBoosterAgent("Master", car)
{
    public const int PerfectLaunchChance = 90;
    const float LaunchSeconds = 2, BossLaunchSeconds = 3;

    public bool IsBoss;

    public override void HandleRaceStarted()
    {
        if (KnowsLaunch && (IsBoss || Dares(PerfectLaunchChance)))
            Launch(Dice.Between(0, 1), IsBoss ? BossLaunchSeconds : LaunchSeconds);
    }

    protected override void UseBoosters()
    {
        foreach (var booster in CarAbilityController.CarAbilities)
            if (booster.Usable && booster.ShouldAiUseAbility())
                CarAbilityController.ImplementAbility(booster);
    }
}
