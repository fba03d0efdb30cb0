namespace Kerbstorm;

/// <summary>Every few seconds it mostly uses all it has, otherwise the first.</summary>
public class NormalAgent : TurnTakingAgent
{
    public const int PerfectLaunchChance = 75;

    public NormalAgent(CarAbilityController car) : base("Normal", car, PerfectLaunchChance, longestPause: 6) =>
        timeToCallPerfectLaunch = Dice.Between(0.2f, 1.2f);

    protected override void TakeTurn(List<Booster> usable)
    {
        foreach (var booster in Dice.Roll(0, 3) < 3 ? usable : usable.Take(1)) CarAbilityController.ImplementAbility(booster);
    }
}
