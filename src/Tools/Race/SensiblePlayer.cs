namespace Tools;

/// <summary>Sits in the player's car and uses every booster when it is worth it, and the rage when it is full. It never swipes.</summary>
sealed class SensiblePlayer : Component
{
    /// <summary>Only a rival who follows this closely is worth a trap, metres.</summary>
    const float Following = 80;
    /// <summary>Earlier than this before the line, a trap only gives its victim rage and time to catch up, metres.</summary>
    const float LastStretch = 1200;
    /// <summary>A shock wave throws a car that is farther ahead than this forward, metres.</summary>
    const float Abreast = 2;
    /// <summary>Share of its range within which a shock wave is strong.</summary>
    const float HeartOfAWave = 0.7f;

    /// <summary>It goes through the race's screen, as a person must.</summary>
    public bool UsesKeys { get; init; }

    CarController Car => field ??= Object.Get<CarController>();

    /// <summary>Against a boss, every lap ends the race for somebody.</summary>
    bool IsOnLastStretch
    {
        get
        {
            var progress = Car.PositioningCar;
            int laps = RaceSettings.selectedLeague.isBoss ? progress.CurrentLap : RaceSettings.selectedLootInfo.CurrentTrack!.value;
            return laps * PositioningCar.LapLength - progress.GetSafeResetDistance() < LastStretch;
        }
    }

    /// <summary>Not in the middle of a leap.</summary>
    bool IsInLane => Object.Get<CarStrafing>().CanStrafe;

    /// <summary>Oil or a mine is ready, and worth laying in that lane now.</summary>
    public bool HasTrapFor(LaneType lane) => IsOnLastStretch && Rivals(-Following, -Abreast, lane) > 0
        && Car.CarAbilityController!.CarAbilities.Exists(booster => booster is SlickAbility or Shockmine && booster.Usable);

    protected override void OnFrame()
    {
        if (!GameController.Instance.AbilitiesActivated || Car.CarAbilityController is not { } abilities)
            return;
        foreach (var booster in abilities.CarAbilities)
            if (booster.Usable && IsWorthIt(booster))
                Use(booster, abilities);
        if (!abilities.ShouldUseRage())
            return;
        if (UsesKeys)
            Keyboard.Press(Key.R);
        else
            abilities.rageObserver.ActivateRage();
    }

    void Use(Booster booster, CarAbilityController abilities)
    {
        if (UsesKeys)
            Keyboard.Press(PlayerCarAbilityViewController.Keys[abilities.CarAbilities.IndexOf(booster)]);
        else
            abilities.ImplementAbility(booster);
    }

    /// <summary>Opponents never beam, fire missiles at nobody, lay traps for nobody, and blow on those whom they chase.</summary>
    bool IsWorthIt(Booster booster) => booster switch
    {
        Beam => true,
        Missile => booster.CarAbilityController.FindMissileTarget() != null,
        SlickAbility or Shockmine => IsInLane && HasTrapFor(Car.DriftAIControlComponent!.assignedLaneType),
        ShockWaveAbility { abilityEffectDistance: var range } => Rivals(-range * HeartOfAWave, Abreast) > Rivals(Abreast, range),
        _ => booster.ShouldAiUseAbility(),
    };

    /// <summary>How many have a lead between these metres; in any lane, unless one is given.</summary>
    int Rivals(float from, float to, LaneType? lane = null)
    {
        int count = 0;
        foreach (var other in GameController.AllCars)
        {
            if (other == Car || !other.Object.IsShown || lane != null && other.DriftAIControlComponent!.assignedLaneType != lane)
                continue;
            float lead = Car.CarAbilityController!.LeadOf(other);
            if (lead > from && lead < to)
                count++;
        }
        return count;
    }
}
