/*
 * Runs rage from a filled meter down to zero. Two sequences work side by side: one drains the
 * meter and holds the flags that halve hits, the other locks the boosters and lets the car shove
 * others for a given time. The departure turbo borrows the shoving, so StartBarging and
 * StopBarging must stay paired.
 */
namespace Kerbstorm;

/// <summary>Rage: for a few seconds the car is faster, shoves whom it touches and suffers only half.</summary>
partial class CarAbilityController
{
    /// <summary>Impulses.</summary>
    const float RageShove = 8000, DepartureShove = 4000;

    Sequence? rage, rageTime;

    public void HandleRageActivated(RageObserver meter, CarController car)
    {
        StandingsRowOf(car)?.SetAsRageActive();
        this.Restart(ref rage, Rage(meter));
    }

    IEnumerator<Wait> Rage(RageObserver meter)
    {
        // Taken once from the fill at the start, so the meter lasts rageTime however full it is:
        // 100 points over 5 seconds would drain 20 a second.
        float drainPerSecond = meter.RageValue / RageObserver.rageTime;
        foreach (var booster in CarAbilities)
            booster.EnterRageMode();
        dontStopifCarisInfrontOfthisCar = true;
        CancelAllExposed(cancelTurbo: true);
        meshEffectsController.SetRageEffect(true);
        meter.RageStarted();
        inRageNotExpose = meter.inCoolDown = true;
        SetRageTime(RageObserver.rageTime);
        while (meter.RageValue > 0)
        {
            yield return Wait.Frame;
            meter.DecreaseRageValue(Time.Delta * drainPerSecond);
        }
        foreach (var booster in CarAbilities)
            booster.FinishRageMode();
        inRageNotExpose = dontStopifCarisInfrontOfthisCar = false;
        meshEffectsController.SetRageEffect(false);
        meter.RageFinished();
        meter.StartFirstCoolDown();
    }

    public void SetRageTime(float seconds)
    {
        // A timer that is replaced does not reach its closing action. Its barging is taken back
        // here, or the handler would be subscribed twice and one touch would shove twice.
        if (rageTime is { Ended: false })
            StopBarging();
        ShakeCamera();
        LockBoosters(true);
        StartBarging();
        this.Restart(ref rageTime, this._MakeWaitRoutine(seconds, () =>
        {
            LockBoosters(false);
            rageObserver.OnRageEffectFinished?.Invoke();
            StopBarging();
        }));
    }

    void LockBoosters(bool locked)
    {
        foreach (var booster in CarAbilities)
            booster.OnLockedStateChangedBooster?.Invoke(booster, locked);
    }

    void StartBarging()
    {
        CarController.RageSpeedCross = RagePull;
        opponentTouchObserver.OnOpponentTouched += HandleTouchEffectOfRageObser;
    }

    void StopBarging()
    {
        opponentTouchObserver.OnOpponentTouched -= HandleTouchEffectOfRageObser;
        CarController.RageSpeedCross = 1;
    }

    public void HandleTouchEffectOfRageObser(Contact contact)
    {
        // Things without a controller are left alone, and so are cars that are themselves in rage
        // or departing.
        if (contact.Other.Root.Below<CarAbilityController>() is not { inRageNotExpose: false, inDeparture: false } touched)
            return;
        var away = contact.Other.Actor.Position - Position;
        // Normalizing a vector of length 0 would give NaN and pass it to the physics body.
        if (away.Length() <= 0.00001f)
            return;
        // If the car is departing and in rage at once, the weaker departure shove applies.
        touched.CarController.RB.AddImpulse(Vector3.Normalize(away) * (inDeparture ? DepartureShove : RageShove), contact.Point);
    }
}
