namespace Kerbstorm;

/// <summary>Rage, and the free uses that perks fire.</summary>
partial class CarAbilityController
{
    public void HandleRageActivated(RageObserver meter, CarController car) => throw new NotImplementedException();
    public void SetRageTime(float seconds) => throw new NotImplementedException();
    public void HandleTouchEffectOfRageObser(Contact contact) => throw new NotImplementedException();

    public void ImplementSpecialTurboAbility(TurboAbility booster, Action? success, Action? failed) => throw new NotImplementedException();
    public void ImplementSpecialSleepAbility(SleepAbility booster, Action? success, Action? failed) => throw new NotImplementedException();
    public void ImplementSpecialSlick(SlickAbility booster, Action? success, Action? failed) => throw new NotImplementedException();
    public void ImplementSpecialShockWaveAbility(ShockWaveAbility booster, Action? success, Action? failed) => throw new NotImplementedException();
    public void ImplementSpecialSabotageAbility(Sabotage booster, CarController target, Action? success, Action? failed) => throw new NotImplementedException();
}
