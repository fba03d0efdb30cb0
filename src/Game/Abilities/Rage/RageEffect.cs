namespace Kerbstorm;

/// <summary>Rage: for a few seconds the car is faster, shoves whom it touches and suffers only half.</summary>
class RageEffect(CarAbilityController own) : AbilityEffect(own)
{
    /// <summary>Factor of the pull in rage and after a perfect launch.</summary>
    public const float Pull = 2;
    /// <summary>Impulses.</summary>
    const float RageShove = 8000, DepartureShove = 4000;

    Sequence? rage, rageTime;

    public void Use(RageObserver meter)
    {
        CarAbilityController.StandingsRowOf(Car)?.SetAsRageActive();
        Restart(ref rage, Rage(meter));
    }

    IEnumerator<Wait> Rage(RageObserver meter)
    {
        float drainPerSecond = meter.RageValue / RageObserver.rageTime;
        foreach (var booster in Own.CarAbilities)
            booster.EnterRageMode();
        Own.dontStopifCarisInfrontOfthisCar = true;
        Own.CancelAllExposed(cancelTurbo: true);
        Own.meshEffectsController.SetRageEffect(true);
        meter.RageStarted();
        Own.inRageNotExpose = meter.inCoolDown = true;
        Own.SetRageTime(RageObserver.rageTime);
        while (meter.RageValue > 0)
        {
            yield return Wait.Frame;
            meter.DecreaseRageValue(Time.Delta * drainPerSecond);
        }
        foreach (var booster in Own.CarAbilities)
            booster.FinishRageMode();
        Own.inRageNotExpose = Own.dontStopifCarisInfrontOfthisCar = false;
        Own.meshEffectsController.SetRageEffect(false);
        meter.RageFinished();
        meter.StartFirstCoolDown();
    }

    public void BargeFor(float seconds)
    {
        if (rageTime is { Ended: false })
            StopBarging();
        Own.ShakeCamera();
        LockBoosters(true);
        StartBarging();
        Restart(ref rageTime, Own._MakeWaitRoutine(seconds, () =>
        {
            LockBoosters(false);
            Own.rageObserver.OnRageEffectFinished?.Invoke();
            StopBarging();
        }));
    }

    void LockBoosters(bool locked)
    {
        foreach (var booster in Own.CarAbilities)
            booster.OnLockedStateChangedBooster?.Invoke(booster, locked);
    }

    public void StartBarging()
    {
        Car.RageSpeedCross = Pull;
        Own.opponentTouchObserver.OnOpponentTouched += Own.HandleTouchEffectOfRageObser;
    }

    public void StopBarging()
    {
        Own.opponentTouchObserver.OnOpponentTouched -= Own.HandleTouchEffectOfRageObser;
        Car.RageSpeedCross = 1;
    }

    public void Shove(Contact contact)
    {
        if (contact.Other.Root.Below<CarAbilityController>() is not { inRageNotExpose: false, inDeparture: false } touched)
            return;
        var away = contact.Other.Actor.Position - Own.Position;
        if (away.Length() <= 0.00001f)
            return;
        touched.CarController.RB.AddImpulse(Vector3.Normalize(away) * (Own.inDeparture ? DepartureShove : RageShove), contact.Point);
    }
}
