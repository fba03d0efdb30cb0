namespace Kerbstorm;

/// <summary>What this car's own boosters do.</summary>
partial class CarAbilityController
{
    public void TurboMode(TurboAbility booster) => throw new NotImplementedException();
    public void StopAndDisableTurbo() => throw new NotImplementedException();
    public void ImplementExtraDepartureTurbo(float seconds) => throw new NotImplementedException();
    public void SetDefaultExtraDeparuture() => throw new NotImplementedException();
    public void SetTurboColor(SKColor color) => throw new NotImplementedException();
    public void SleepMode(SleepAbility booster) => throw new NotImplementedException();
    public void SlickMode(SlickAbility booster) => throw new NotImplementedException();
    public void ShockWaveMode(ShockWaveAbility booster) => throw new NotImplementedException();
    public void ImplementShockMine(Shockmine booster) => throw new NotImplementedException();
    public void SabotageMode(Sabotage booster, CarController target) => throw new NotImplementedException();
    public void ImplementShieldAbility(Shield booster) => throw new NotImplementedException();
    public void ImplementMissileAbility(Missile booster) => throw new NotImplementedException();
}
