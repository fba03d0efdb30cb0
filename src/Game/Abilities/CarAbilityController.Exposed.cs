namespace Kerbstorm;

/// <summary>What opponents' boosters do to this car.</summary>
partial class CarAbilityController
{
    public void ExposeSleep(SleepAbility booster) => throw new NotImplementedException();
    public void ExposeSlickAbility(SlickAbility booster) => throw new NotImplementedException();
    public void ExposeShockWave(ShockWaveAbility booster) => throw new NotImplementedException();
    public void ExposeShockMine(Shockmine booster, Vector3 explosionPoint) => throw new NotImplementedException();
    public void ExposeSabotage(Sabotage booster) => throw new NotImplementedException();
    public void ExposeMissileBooster(Missile booster, Vector3 explosionPosition) => throw new NotImplementedException();
    public void CancelAllExposed(bool cancelTurbo) => throw new NotImplementedException();
    public void SetNormalSleep() => throw new NotImplementedException();
    public void SetNormalSlick() => throw new NotImplementedException();
    public void SetNormalSabotage() => throw new NotImplementedException();
}
