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
    TurboAbility? burningTurbo;

    float MoreTimeOf(Booster booster) => Granted(perks.GetMoreTimePercentage(booster));
    float RangeOf(Booster booster) => booster.abilityEffectDistance * (1 + Granted(perks.GetMoreRadiusPercentage(booster)));

    // ---- Turbo -------------------------------------------------------------------------------------------------

    public void TurboMode(TurboAbility booster)
    {
        specialTurbo?.Stop();
        this.Restart(ref turbo, Turbo(booster));
    }

    IEnumerator<Wait> Turbo(TurboAbility booster)
    {
        if (!ShakeCamera()) Log.Warning("Camera Shaker doesnt work");
        booster.OnBoosterStartUsed?.Invoke(booster);
        (burningTurbo, turboActive) = (booster, true);
        float moreTime = MoreTimeOf(booster);
        perks.AfterUsedTriggerBooster(booster);
        LightTurbo(booster.abilityEffectPower);
        (float stored, extraTurboTime) = (extraTurboTime, 0); // what is stored from now on is for the next one
        yield return stored + booster.durationAtPlayer * (1 + moreTime);
        StopAndDisableTurbo();
        OnTurboFinish?.Invoke();
    }

    public void StopAndDisableTurbo()
    {
        turbo?.Stop();
        burningTurbo?.OnBoosterStopUsed?.Invoke(burningTurbo);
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

    // ---- The turbo of a perfect launch -------------------------------------------------------------------------

    public void ImplementExtraDepartureTurbo(float seconds)
    {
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
        if (!inDeparture) return;
        HideTurbo();
        StopBarging();
        meshEffectsController.SetPerfectEffect(false);
        inDeparture = false;
    }

    // ---- Waves -------------------------------------------------------------------------------------------------

    public void SleepMode(SleepAbility booster) => this.Restart(ref sleepWave, SleepWave(booster));

    IEnumerator<Wait> SleepWave(SleepAbility booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        float range = RangeOf(booster);
        var caught = RivalsWithin(range);
        ShowSleepWave(range);
        perks.AfterUsedTriggerBooster(booster);
        OnSleepAbilityStart?.Invoke();
        booster.extraPerkTime = MoreTimeOf(booster) * booster.durationAtPlayer;
        PutToSleep(caught, booster);
        yield return SleepWaveSeconds;
        OnSleepAbilityFinish?.Invoke();
        sleepParticle.Active = false;
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    void PutToSleep(List<CarController> cars, SleepAbility booster)
    {
        foreach (var car in cars) car.CarAbilityController!.ExposeSleep(booster);
        Emote(Emotes.SleepSent);
    }

    public void ShockWaveMode(ShockWaveAbility booster) => this.Restart(ref shockWave, ShockWave(booster));

    IEnumerator<Wait> ShockWave(ShockWaveAbility booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        float range = RangeOf(booster);
        OnShockWaveAbilityStart?.Invoke();
        SendShockWave(booster, range);
        perks.AfterUsedTriggerBooster(booster);
        yield return ShockWaveSeconds;
        shockWaveParticle.Active = false;
        OnShockWaveAbilityFinish?.Invoke();
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    void SendShockWave(ShockWaveAbility booster, float range)
    {
        ShakeCamera();
        ShowWave(shockWaveParticle, range);
        var caught = RivalsWithin(range);
        foreach (var car in caught) car.CarAbilityController!.ExposeShockWave(booster);
        if (caught.Count > 0) Emote(Emotes.WaveLanded);
    }

    // ---- What is left on the road ------------------------------------------------------------------------------

    public void SlickMode(SlickAbility booster) => this.Restart(ref oilOnRoad, OilOnRoad(booster));

    IEnumerator<Wait> OilOnRoad(SlickAbility booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        isUsingSlick = true;
        PourOil(slickParticle, booster, Road.Below(Position)?.Point + Vector3.UnitY * OilAboveRoad ?? PlaceOf("Back"));
        CreateOffScreenIndicator(slickParticle, GameUiController.Instance?.SlickBoosterSprite, showIfBehind: false);
        perks.AfterUsedTriggerBooster(booster);
        booster.extraPerkTime = MoreTimeOf(booster) * booster.durationAtPlayer;
        yield return booster.durationAtPlayer + booster.extraPerkTime;
        OnSlickAbilityFinish?.Invoke();
        slickParticle.Active = isUsingSlick = false;
        slickParticle.MoveUnder(this);
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    void PourOil(Actor patch, SlickAbility booster, Vector3 place)
    {
        OnSlickAbilityStart?.Invoke();
        patch.Active = false;
        patch.MoveUnder(null);
        (patch.Position, patch.Rotation) = (place, Flat);
        var oil = patch.Get<SlickAbilityHelper>();
        (oil.CarAbilityController, oil.slickAbility) = (this, booster);
        patch.Active = true;
        ShowAt("Egzos", oilSpray);
    }

    public void ImplementShockMine(Shockmine booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        var mine = Scenes.Current.Add(new ShockmineHelper { Active = false, ourCar = CarController, Shockmine = booster });
        var road = Road.Below(Position);
        mine.Position = road?.Point ?? PlaceOf("Back");
        mine.Rotation = Facing(Vector3.Cross(Right, road?.Normal ?? Up), road?.Normal);
        Play("mine_beep");
        CreateOffScreenIndicator(mine, GameUiController.Instance?.MineBoosterSprite, showIfBehind: false);
        perks.AfterUsedTriggerBooster(booster);
        mine.After(MineLayingSeconds, () =>
        {
            mine.Active = true;
            booster.OnBoosterStopUsed?.Invoke(booster);
        });
    }

    // ---- Aimed at the car ahead --------------------------------------------------------------------------------

    public void SabotageMode(Sabotage booster, CarController target)
    {
        if (!nonExposeable) this.Restart(ref sabotage, SabotageCar(booster, target));
    }

    IEnumerator<Wait> SabotageCar(Sabotage booster, CarController target)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        perks.AfterUsedTriggerBooster(booster);
        booster.extraPerkTime = MoreTimeOf(booster) * booster.durationAtPlayer;
        for (var strike = Strike(booster, target); strike.MoveNext();) yield return strike.Current;
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    /// <summary>The player is shown the victim for a moment.</summary>
    IEnumerator<Wait> Strike(Sabotage booster, CarController target)
    {
        Play("spanner_throw");
        if (IsPlayer) SelectInStandings(target);
        target.CarAbilityController!.ExposeSabotage(booster);
        if (!IsPlayer) yield break;
        yield return WatchVictimSeconds;
        SelectInStandings(CarController);
    }

    public void ImplementMissileAbility(Missile booster)
    {
        if (nonExposeable) return;
        booster.OnBoosterStartUsed?.Invoke(booster);
        var missile = Scenes.Current.Add(new MissileAbilityHelper { Active = false, CarThatFiredThisMissile = CarController, missileAbility = booster });
        CreateOffScreenIndicator(missile, GameUiController.Instance?.MissileBoosterSprite, showIfBehind: true);
        perks.AfterUsedTriggerBooster(booster);
        (missile.Position, missile.Rotation) = (FrontSensor.Position + Forward + Vector3.UnitY, CarController.Actor.Rotation);
        missile.target = FindMissileTarget()?.Actor;
        missile.Active = true;
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    /// <summary>The car that a missile fired now would chase.</summary>
    public CarController? FindMissileTarget()
    {
        CarController? nearest = null;
        foreach (var car in GameController.AllCars)
            if (IsRival(car) && LeadOf(car) is > NearestTarget and < FarthestTarget and var lead && (nearest == null || lead < LeadOf(nearest))) nearest = car;
        return nearest;
    }

    // ---- Shield ------------------------------------------------------------------------------------------------

    public void ImplementShieldAbility(Shield booster)
    {
        if (!nonExposeable) this.Restart(ref shield, HoldShield(booster));
    }

    IEnumerator<Wait> HoldShield(Shield booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        shieldOpen = true;
        perks.AfterUsedTriggerBooster(booster);
        shieldParticle.Seconds = booster.durationAtPlayer * (1 + MoreTimeOf(booster));
        shieldParticle.Replay();
        CancelAllExposed(cancelTurbo: false);
        yield return shieldParticle.Seconds;
        shieldParticle.Active = shieldOpen = false;
        Play("shield_off");
        booster.OnBoosterStopUsed?.Invoke(booster);
    }
}
