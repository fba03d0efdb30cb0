/*
 * Carries out free turbos, sleep waves, oil patches, shock waves and sabotage that a perk grants.
 * They take duration and distance straight from the booster, without the shares that MoreTimeOf
 * and RangeOf add for a normal use. Only the turbo may be put off, by way of extraTurboTime.
 */
namespace Kerbstorm;

/// <summary>The free uses that perks fire. Each tells its success before its effect, and none wakes the own perk again.</summary>
partial class CarAbilityController
{
    const float PlayerSpecialTurboDelay = 0.2f;

    Sequence? specialTurbo;

    /// <summary>While a turbo burns, its time is kept for the next one.</summary>
    public void ImplementSpecialTurboAbility(TurboAbility booster, Action? success, Action? failed)
    {
        // Noted before success runs, so nothing the callback does can change the choice between
        // storing and starting.
        bool burns = turboActive;
        if (burns)
            extraTurboTime = booster.durationAtPlayer;
        success?.Invoke();
        if (!burns)
            this.Restart(ref specialTurbo, SpecialTurbo(booster));
    }

    IEnumerator<Wait> SpecialTurbo(TurboAbility booster)
    {
        if (IsPlayer)
        {
            ShakeCamera();
            yield return PlayerSpecialTurboDelay;
        }
        LightTurbo(booster.abilityEffectPower);
        yield return booster.durationAtPlayer;
        // Not StopAndDisableTurbo, because a free turbo reported no start and has no booster to
        // report as stopped.
        PutOutTurbo();
    }

    public void ImplementSpecialSleepAbility(SleepAbility booster, Action? success, Action? failed)
    {
        success?.Invoke();
        ShowSleepWave(booster.abilityEffectDistance);
        PutToSleep(RivalsWithin(booster.abilityEffectDistance), booster);
    }

    public void ImplementSpecialSlick(SlickAbility booster, Action? success, Action? failed)
    {
        success?.Invoke();
        // A new patch for each use, which removes itself after its time, so several can lie on the
        // road together.
        var patch = BoosterLooks.OilPatch();
        PourOil(patch, booster, PlaceOf("Back"));
        patch.After(booster.durationAtPlayer, patch.Destroy);
    }

    public void ImplementSpecialShockWaveAbility(ShockWaveAbility booster, Action? success, Action? failed)
    {
        success?.Invoke();
        SendShockWave(booster, booster.abilityEffectDistance);
        this.MakeWaitRoutine(ShockWaveSeconds, () => shockWaveParticle.Active = false);
    }

    public void ImplementSpecialSabotageAbility(Sabotage booster, CarController target, Action? success, Action? failed)
    {
        success?.Invoke();
        // Kept in no field, so a later strike does not cut this one short.
        Run(Strike(booster, target));
    }
}
