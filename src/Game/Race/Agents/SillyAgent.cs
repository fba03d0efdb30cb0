namespace Kerbstorm;

/// <summary>Uses any one booster, seldom.</summary>
public class SillyAgent : TurnTakingAgent
{
    public const int PerfectLaunchChance = 45;
    const float SparedDistance = 20;

    /// <summary>Spares a beginner: it uses boosters only from well behind the player.</summary>
    public bool dontUsePlayerAroundAndFront;

    public SillyAgent(CarAbilityController car) : base("Silly", car, PerfectLaunchChance, longestPause: 29) =>
        timeToCallPerfectLaunch = Dice.Between(0.5f, 2);

    protected override void TakeTurn(List<Booster> usable)
    {
        if (!dontUsePlayerAroundAndFront || CarAbilityController.LeadOf(GameController.PlayerCar) >= SparedDistance)
            base.TakeTurn(usable);
    }
}
