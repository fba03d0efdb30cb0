namespace Kerbstorm;

/// <summary>Throws all cars in range outward.</summary>
public class ShockWaveAbility : TriggerableBooster
{
    protected override void StartEffect() => CarAbilityController.ShockWaveMode(this);
    protected override void StartSpecialEffect(Action accepted) => CarAbilityController.ImplementSpecialShockWaveAbility(this, accepted, null);
    public override void ShowAbility() => CarAbilityController.ShowShockWaveAbility(this);
    public override void BreakShowAbility() => CarAbilityController.BreakShowShockWaveAbility(this);
    public override string GetInfoText() => "Shock Wave " + abilityEffectPower + "NW";
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseShockWave(this);
}

class ShockWaveEffect(CarAbilityController own) : WaveEffect(own, ShockWaveLooks.Wave(), ShockWaveLooks.Colour)
{
    const float HeadingHeldSeconds = 1;

    Sequence? wave, ride;

    public void Use(ShockWaveAbility booster) => Restart(ref wave, Push(booster));

    IEnumerator<Wait> Push(ShockWaveAbility booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        float range = RangeOf(booster);
        Own.OnShockWaveAbilityStart?.Invoke();
        SendWave(booster, range);
        Own.perks.AfterUsedTriggerBooster(booster);
        yield return ShockWaveLooks.Seconds;
        Wave.Active = false;
        Own.OnShockWaveAbilityFinish?.Invoke();
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    public void UseByPerk(ShockWaveAbility booster, Action? accepted)
    {
        accepted?.Invoke();
        SendWave(booster, booster.abilityEffectDistance);
        Own.MakeWaitRoutine(ShockWaveLooks.Seconds, () => Wave.Active = false);
    }

    void SendWave(ShockWaveAbility booster, float range)
    {
        Own.ShakeCamera();
        WaveRings.Send(Wave, range);
        var caught = RivalsWithin(range);
        foreach (var car in caught)
            car.CarAbilityController!.ExposeShockWave(booster);
        if (caught.Count > 0)
            Own.Emote(Emotes.WaveLanded);
    }

    /// <summary>A rival's wave has reached this car.</summary>
    public void Suffer(ShockWaveAbility booster)
    {
        if (IsInvulnerable || WardsOff(booster))
            return;
        if (Own.nonExposeable)
        {
            Log.Debug("The shock wave does not reach this car.");
            return;
        }
        Restart(ref ride, Ride(booster));
        Own.Emote(Emotes.Shaken);
    }

    IEnumerator<Wait> Ride(ShockWaveAbility booster)
    {
        var attacker = booster.CarAbilityController;
        Own.ShakeCamera();
        TakeHit(booster);
        float less = LessOf(booster), more = Math.Max(attacker.perks.GetMoreRadiusPercentage(booster), 0);
        Own.perks.AfterExposedTriggerBooster(booster);
        Car.RB.Frozen = Axes.TurnY; // thrown aside, but not spun round
        Blast(Strength(booster, less), attacker.CarController.Actor.Position, booster.abilityEffectDistance * (1 + more));
        yield return HeadingHeldSeconds;
        Car.RB.Frozen = Axes.None;
    }
}
