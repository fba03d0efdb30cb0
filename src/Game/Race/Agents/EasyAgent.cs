namespace Kerbstorm;

/// <summary>Uses any one booster every few seconds.</summary>
public class EasyAgent : TurnTakingAgent
{
    public const int PerfectLaunchChance = 60;

    public EasyAgent(CarAbilityController car) : base("Easy", car, PerfectLaunchChance, longestPause: 9) =>
        timeToCallPerfectLaunch = Dice.Between(0.5f, 1.5f);
}
