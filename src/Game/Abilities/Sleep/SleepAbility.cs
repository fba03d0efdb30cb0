namespace Kerbstorm;

/// <summary>Divides the pull of all cars in range by its power.</summary>
public class SleepAbility : TriggerableBooster
{
    /// <summary>Seconds that the perk added to the last use.</summary>
    public float extraPerkTime;

    protected override void StartEffect() => CarAbilityController.SleepMode(this);
    protected override void StartSpecialEffect(Action accepted) => CarAbilityController.ImplementSpecialSleepAbility(this, accepted, null);
    public override void ShowAbility() => CarAbilityController.ShowSleepAbility(this);
    public override void BreakShowAbility() => CarAbilityController.BreakShowAbility(this);
    public override string GetInfoText() => "SLEEP " + abilityEffectPower;
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseSleep(this);
}

class SleepEffect(CarAbilityController own) : WaveEffect(own, SleepLooks.Wave(), SleepLooks.Colour)
{
    const float WaveSeconds = 4, WaveHeight = 0.2f;
    const float SmallestRelief = 0.1f;

    public readonly Particles Dozing = own.Add(SleepLooks.Dozing());

    Sequence? wave, sleep;

    public void Use(SleepAbility booster) => Restart(ref wave, SendWave(booster));

    IEnumerator<Wait> SendWave(SleepAbility booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        float range = RangeOf(booster);
        var caught = RivalsWithin(range);
        ShowWave(range);
        Own.perks.AfterUsedTriggerBooster(booster);
        Own.OnSleepAbilityStart?.Invoke();
        booster.extraPerkTime = MoreTimeOf(booster) * booster.durationAtPlayer;
        PutToSleep(caught, booster);
        yield return WaveSeconds;
        Own.OnSleepAbilityFinish?.Invoke();
        Wave.Active = false;
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    public void UseByPerk(SleepAbility booster, Action? accepted)
    {
        accepted?.Invoke();
        ShowWave(booster.abilityEffectDistance);
        PutToSleep(RivalsWithin(booster.abilityEffectDistance), booster);
    }

    void ShowWave(float range)
    {
        Wave.Position = PlaceOf("COM") + Vector3.UnitY * WaveHeight;
        WaveRings.Send(Wave, range);
    }

    void PutToSleep(List<CarController> cars, SleepAbility booster)
    {
        foreach (var car in cars)
            car.CarAbilityController!.ExposeSleep(booster);
        Own.Emote(Emotes.SleepSent);
    }

    /// <summary>A rival's wave has reached this car.</summary>
    public void Suffer(SleepAbility booster)
    {
        if (IsInvulnerable || WardsOff(booster) || Own.nonExposeable)
            return;
        Restart(ref sleep, Sleep(booster));
        Own.Emote(Emotes.Hindered);
    }

    IEnumerator<Wait> Sleep(SleepAbility booster)
    {
        TakeHit(booster);
        Own.isExposeSleep = true;
        float less = LessOf(booster);
        if (less > 0)
            less = Math.Clamp(less, SmallestRelief, 1);
        Car.SleepMultiplier = 1 / Math.Max(Strength(booster, less), 1); // however weak, it never helps
        ShowAt("Root", Dozing);
        Own.perks.AfterExposedTriggerBooster(booster);
        yield return booster.durationAtPlayer + booster.extraPerkTime;
        WakeUp();
    }

    public void WakeUp()
    {
        sleep?.Stop();
        Car.SleepMultiplier = Own.SleepMultiplier = 1;
        Dozing.Active = Own.isExposeSleep = false;
    }
}
