namespace Kerbstorm;

/// <summary>An opponent that looks at its boosters only now and then, and never asks whether the moment is good.</summary>
public abstract class TurnTakingAgent : OpponentBoosterAgent
{
    const int ShortestPause = 5;

    /// <summary>The pause as it was drawn.</summary>
    public int pressTime;
    /// <summary>Seconds until its next turn.</summary>
    public float skippedTime;

    readonly int launchChance, longestPause;

    protected TurnTakingAgent(string name, CarAbilityController car, int launchChance, int longestPause) : base(name, car)
    {
        this.launchChance = launchChance;
        this.longestPause = longestPause;
        Pause();
    }

    public override void HandleRaceStarted()
    {
        if (KnowsLaunch && Dares(launchChance))
            Launch(timeToCallPerfectLaunch, seconds: -1);
    }

    protected override void UseBoosters()
    {
        if (skippedTime >= 0)
        {
            skippedTime -= Time.Delta;
            return;
        }
        TakeTurn(GetUsableBoosters());
        Pause();
    }

    /// <summary>Unless it knows better, it uses any one.</summary>
    protected virtual void TakeTurn(List<Booster> usable)
    {
        if (usable.Count > 0)
            CarAbilityController.ImplementAbility(Dice.Pick(usable));
    }

    void Pause() => skippedTime = pressTime = Dice.Roll(ShortestPause, longestPause);
}
