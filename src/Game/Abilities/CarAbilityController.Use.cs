namespace Kerbstorm;

/// <summary>The door through which boosters are used, and the rules by which opponents choose their moment.</summary>
partial class CarAbilityController
{
    const float FirstCoolDownPerSlot = 5, UsualDepartureSeconds = 2;
    const float ClearRoadForTurbo = 20;
    const float OtherSlickAhead = 70, FollowerForSlick = 120;
    /// <summary>A bend is worth oil when it is this sharp, or, since most tracks are gentler, has this share of the track's sharpest.</summary>
    const float SharpBend = 0.15f, ShareOfSharpestBend = 0.75f;

    /// <summary>Starts the first cooldown of every booster.</summary>
    public void InitAbilityUsage()
    {
        foreach (var (slot, booster) in CarAbilities.Index())
            booster.StartCoolDown(FirstCoolDownPerSlot * (slot + 1));
    }

    public void ShowAbility(Booster booster) => booster.ShowAbility();
    public void ImplementAbility(Booster booster) => booster.ImplementAbility();
    /// <param name="duration">Seconds; below 0: the usual two.</param>
    public void StartDeparutere(float duration) => ImplementExtraDepartureTurbo(duration < 0 ? UsualDepartureSeconds : duration);
    public bool ShouldUseRage() => rageObserver.IsRageUsable();
    public void ActivateRage() => rageObserver.StartFirstCoolDown();

    public bool ShouldUseSleep(SleepAbility booster) => HasRivalCloserThan(booster.abilityEffectDistance);
    public bool ShouldUseShockWave(ShockWaveAbility booster) => HasRivalCloserThan(booster.abilityEffectDistance);
    public bool ShouldUseShockMine() => Dice.Roll(1, 19) == 1;
    public bool ShouldAiUseSabotage(Sabotage booster) => Dice.Roll(1, 29) == 1;
    public bool ShouldAiUsShield() => true;
    public bool ShouldAiUseMissile(Missile booster) => true;
    public bool ShouldAiUseBeam(Beam booster) => false;

    public bool ShouldUseTurbo(TurboAbility booster) =>
        isExposeSleep || !Physics.RayCast(FrontSensor.Position, CarController.Actor.Forward, ClearRoadForTurbo, Physics.AllLayers, out _);

    /// <summary>Before a tight bend, with somebody following, and not where oil lies already.</summary>
    public bool ShouldUseSlick(SlickAbility booster)
    {
        bool isFollowed = false;
        foreach (var car in GameController.AllCars)
        {
            if (!IsRival(car))
                continue;
            float lead = LeadOf(car);
            if (car.CarAbilityController!.isUsingSlick && lead is > 0 and < OtherSlickAhead)
                return false;
            isFollowed |= lead is < 0 and > -FollowerForSlick;
        }
        float worthOil = Math.Min(SharpBend, ShareOfSharpestBend * PositioningCar.Circuit.SharpestBend);
        return isFollowed && WaypointCircuit.BendBetween(Driver.TargetPoint1, Driver.TargetPoint2) > worthOil;
    }

    bool HasRivalCloserThan(float distance)
    {
        foreach (var car in GameController.AllCars)
            if (IsRival(car) && Vector3.Distance(car.Actor.Position, Position) < distance)
                return true;
        return false;
    }

    /// <summary>Metres along the track that a car is ahead of this one.</summary>
    public float LeadOf(CarController car) => car.PositioningCar.GetSafeResetDistance() - TrackDistance;

    /// <summary>The car that a sabotage would hit: the next one ahead among those still racing.</summary>
    public CarController? ImplementableSabotage()
    {
        if (CarController.PositioningCar.IsFinished)
            return null;
        CarController? target = null;
        bool isPlacedBetter = true; // decides between cars that have come equally far
        foreach (var other in Standings)
        {
            isPlacedBetter &= other.Car != CarController;
            if (other.IsFinished || !IsRival(other.Car))
                continue;
            float lead = LeadOf(other.Car);
            if ((lead > 0 || lead == 0 && isPlacedBetter) && (target == null || lead <= LeadOf(target)))
                target = other.Car;
        }
        return target;
    }

    public void ShowSleepAbility(SleepAbility booster) => ShowRange(sleepAbilityCircleDrawer, booster);
    public void BreakShowAbility(SleepAbility booster) => sleepAbilityCircleDrawer.Active = false;
    public void ShowShockWaveAbility(ShockWaveAbility booster) => ShowRange(shokcWaveAbilityCircleDrawer, booster);
    public void BreakShowShockWaveAbility(ShockWaveAbility booster) => shokcWaveAbilityCircleDrawer.Active = false;
    public void ShowTurboAbility(TurboAbility booster) => RefreshInfoText(booster);
    public void BreakShowTurboAbility(TurboAbility booster) => RefreshInfoText(booster);
    public void ShowSlickAbility(SlickAbility booster) => RefreshInfoText(booster);
    public void ShowBreakSlickAbility(SlickAbility booster) => RefreshInfoText(booster);

    void ShowRange(AbilityCircleDrawer circle, Booster booster)
    {
        float range = booster.abilityEffectDistance * (1 + Math.Max(perks.GetMoreRadiusPercentage(booster), 0));
        circle.Active = true;
        circle.Rotation = Flat;
        circle.ExposeDraw(range);
        circle.DrawCircle(range / 2);
    }

    static void RefreshInfoText(Booster booster) =>
        GameUiController.Instance?.playerCarAbilityViewController?.abilityViewCustom
            .FirstOrDefault(button => button.Value == booster).Key?.ShowAbilityView(booster.GetInfoText());
}
