namespace Kerbstorm;

partial class CarAbilityController
{
    /// <summary>Starts the first cooldown of every booster.</summary>
    public void InitAbilityUsage() => throw new NotImplementedException();
    public void ShowAbility(Booster booster) => booster.ShowAbility();
    public void ImplementAbility(Booster booster) => booster.ImplementAbility();
    /// <param name="duration">Seconds; below 0: the usual two.</param>
    public void StartDeparutere(float duration) => throw new NotImplementedException();
    public bool ShouldUseRage() => throw new NotImplementedException();
    public void ActivateRage() => throw new NotImplementedException();

    // ---- Whether an opponent uses it now -----------------------------------------------------------------------

    public bool ShouldUseSleep(SleepAbility booster) => throw new NotImplementedException();
    public bool ShouldUseShockWave(ShockWaveAbility booster) => throw new NotImplementedException();
    public bool ShouldUseTurbo(TurboAbility booster) => throw new NotImplementedException();
    public bool ShouldUseSlick(SlickAbility booster) => throw new NotImplementedException();
    public bool ShouldUseShockMine() => throw new NotImplementedException();
    public bool ShouldAiUseSabotage(Sabotage booster) => throw new NotImplementedException();
    public bool ShouldAiUsShield() => true;
    public bool ShouldAiUseMissile(Missile booster) => true;
    public bool ShouldAiUseBeam(Beam booster) => false;
    /// <summary>The car that a sabotage would hit.</summary>
    public CarController? ImplementableSabotage() => throw new NotImplementedException();

    // ---- While the button is held ------------------------------------------------------------------------------

    public void ShowSleepAbility(SleepAbility booster) => throw new NotImplementedException();
    public void BreakShowAbility(SleepAbility booster) => throw new NotImplementedException();
    public void ShowShockWaveAbility(ShockWaveAbility booster) => throw new NotImplementedException();
    public void BreakShowShockWaveAbility(ShockWaveAbility booster) => throw new NotImplementedException();
    public void ShowTurboAbility(TurboAbility booster) => throw new NotImplementedException();
    public void BreakShowTurboAbility(TurboAbility booster) => throw new NotImplementedException();
    public void ShowSlickAbility(SlickAbility booster) => throw new NotImplementedException();
    public void ShowBreakSlickAbility(SlickAbility booster) => throw new NotImplementedException();
}
