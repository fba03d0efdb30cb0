/*
 * Runs the turbo, the departure turbo and the shield of this car as timed sequences, each kept in
 * a field so that it can be replaced or stopped. The two turbos end through the same methods that
 * cut them short, while the shield closes within its own sequence. A turbo also uses up
 * extraTurboTime, where free turbos leave their seconds while another one burns.
 */
using SkiaSharp;

namespace Kerbstorm;

/// <summary>What this car's own boosters do.</summary>
partial class CarAbilityController
{
    const float PlayerDepartureDelay = 0.25f, DepartureShakeSeconds = 0.15f;
    /// <summary>Factor of the pull in rage and after a perfect launch.</summary>
    const float RagePull = 2;
    const float SleepWaveSeconds = 4, ShockWaveSeconds = 3, WatchVictimSeconds = 1;
    const float OilAboveRoad = 0.1f, MineLayingSeconds = 0.01f;
    /// <summary>Metres along the track within which a missile finds a target.</summary>
    const float NearestTarget = 10, FarthestTarget = 100;

    Sequence? turbo, departureTurbo, sleepWave, oilOnRoad, shockWave, sabotage, shield;
    /// <summary>
    /// Set for a turbo the car used itself. It stays null for a perk's free one, which therefore
    /// reports no stop.
    /// </summary>
    TurboAbility? burningTurbo;

    float MoreTimeOf(Booster booster) => Granted(perks.GetMoreTimePercentage(booster));
    /// <summary>
    /// A distance of 20 with a granted share of 0.5 reaches 30.
    /// </summary>
    float RangeOf(Booster booster) => booster.abilityEffectDistance * (1 + Granted(perks.GetMoreRadiusPercentage(booster)));

    public void TurboMode(TurboAbility booster)
    {
        // Otherwise the free turbo's end would put out the new one halfway.
        specialTurbo?.Stop();
        this.Restart(ref turbo, Turbo(booster));
    }

    IEnumerator<Wait> Turbo(TurboAbility booster)
    {
        if (!ShakeCamera())
            Log.Error(new InvalidOperationException("Camera Shaker doesnt work"));
        booster.OnBoosterStartUsed?.Invoke(booster);
        burningTurbo = booster;
        // Must be set before the perks are told: a free turbo that one fires then stores its
        // seconds instead of starting beside this one.
        turboActive = true;
        float moreTime = MoreTimeOf(booster);
        perks.AfterUsedTriggerBooster(booster);
        LightTurbo(booster.abilityEffectPower);
        float stored = extraTurboTime;
        extraTurboTime = 0; // what is stored from now on is for the next one
        // The perk's share stretches the booster's own time but not the stored one: 3 stored, 4 of
        // its own and a share of 0.5 make 3 + 6 = 9.
        yield return stored + booster.durationAtPlayer * (1 + moreTime);
        StopAndDisableTurbo();
        // Raised here and not in StopAndDisableTurbo, so a turbo cut short does not count as
        // finished.
        OnTurboFinish?.Invoke();
    }

    public void StopAndDisableTurbo()
    {
        turbo?.Stop();
        burningTurbo?.OnBoosterStopUsed?.Invoke(burningTurbo);
        // Cleared so that a second call does not report the stop again.
        burningTurbo = null;
        PutOutTurbo();
    }

    void LightTurbo(float power)
    {
        CarController.TurboMutiplier = power;
        ShowTurbo(perfect: false);
    }

    void PutOutTurbo()
    {
        CarController.TurboMutiplier = TurboMutiplier = 1;
        HideTurbo();
    }

    public void SetTurboColor(SKColor color) => turboParticle.Colour = Tint.Hex((uint)color);

    public void ImplementExtraDepartureTurbo(float seconds)
    {
        // Ends a departure still running; otherwise StartBarging would subscribe the touch handler
        // twice.
        SetDefaultExtraDeparuture();
        departureTurbo = Run(DepartureTurbo(seconds));
    }

    IEnumerator<Wait> DepartureTurbo(float seconds)
    {
        if (IsPlayer)
        {
            yield return PlayerDepartureDelay;
            ShakeCamera(DepartureShakeSeconds);
        }
        inDeparture = true;
        ShowTurbo(perfect: true);
        StartBarging();
        meshEffectsController.SetPerfectEffect(true);
        yield return seconds * (1 + Granted(perks.GetPerfectLaunchTimePercentage()));
        SetDefaultExtraDeparuture();
    }

    public void SetDefaultExtraDeparuture()
    {
        departureTurbo?.Stop();
        // During the player's delay nothing is switched on yet, so there is nothing to undo.
        if (!inDeparture)
            return;
        HideTurbo();
        StopBarging();
        meshEffectsController.SetPerfectEffect(false);
        inDeparture = false;
    }

    public void ImplementShieldAbility(Shield booster)
    {
        if (!nonExposeable)
            this.Restart(ref shield, HoldShield(booster));
    }

    IEnumerator<Wait> HoldShield(Shield booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        shieldOpen = true;
        perks.AfterUsedTriggerBooster(booster);
        // The same number drives the bubble and the wait below, so look and protection end
        // together.
        shieldParticle.Seconds = booster.durationAtPlayer * (1 + MoreTimeOf(booster));
        shieldParticle.Replay();
        CancelAllExposed(cancelTurbo: false);
        yield return shieldParticle.Seconds;
        shieldParticle.Active = shieldOpen = false;
        Play("shield_off");
        booster.OnBoosterStopUsed?.Invoke(booster);
    }
}
