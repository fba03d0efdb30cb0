using SkiaSharp;

namespace Kerbstorm;

partial class CarAbilityController
{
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
        foreach (var car in cars)
            car.CarAbilityController!.ExposeSleep(booster);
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
        foreach (var car in caught)
            car.CarAbilityController!.ExposeShockWave(booster);
        if (caught.Count > 0)
            Emote(Emotes.WaveLanded);
    }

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
        patch.Position = place;
        patch.Rotation = Flat;
        var oil = patch.Get<SlickAbilityHelper>();
        oil.CarAbilityController = this;
        oil.slickAbility = booster;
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

    public void SabotageMode(Sabotage booster, CarController target)
    {
        if (!nonExposeable)
            this.Restart(ref sabotage, SabotageCar(booster, target));
    }

    IEnumerator<Wait> SabotageCar(Sabotage booster, CarController target)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        perks.AfterUsedTriggerBooster(booster);
        booster.extraPerkTime = MoreTimeOf(booster) * booster.durationAtPlayer;
        for (var strike = Strike(booster, target); strike.MoveNext();)
            yield return strike.Current;
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    /// <summary>The player is shown the victim for a moment.</summary>
    IEnumerator<Wait> Strike(Sabotage booster, CarController target)
    {
        Play("spanner_throw");
        if (IsPlayer)
            SelectInStandings(target);
        target.CarAbilityController!.ExposeSabotage(booster);
        if (!IsPlayer)
            yield break;
        yield return WatchVictimSeconds;
        SelectInStandings(CarController);
    }

    public void ImplementMissileAbility(Missile booster)
    {
        if (nonExposeable)
            return;
        booster.OnBoosterStartUsed?.Invoke(booster);
        var missile = Scenes.Current.Add(new MissileAbilityHelper { Active = false, CarThatFiredThisMissile = CarController, missileAbility = booster });
        CreateOffScreenIndicator(missile, GameUiController.Instance?.MissileBoosterSprite, showIfBehind: true);
        perks.AfterUsedTriggerBooster(booster);
        missile.Position = FrontSensor.Position + Forward + Vector3.UnitY;
        missile.Rotation = CarController.Actor.Rotation;
        missile.target = FindMissileTarget()?.Actor;
        missile.Active = true;
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    /// <summary>The car that a missile fired now would chase.</summary>
    public CarController? FindMissileTarget()
    {
        CarController? nearest = null;
        foreach (var car in GameController.AllCars)
            if (IsRival(car) && LeadOf(car) is > NearestTarget and < FarthestTarget and var lead && (nearest == null || lead < LeadOf(nearest)))
                nearest = car;
        return nearest;
    }
}
