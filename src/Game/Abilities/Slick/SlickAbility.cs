namespace Kerbstorm;

/// <summary>Leaves oil on the road; the first other car that drives into it loses its rear grip.</summary>
public class SlickAbility : TriggerableBooster
{
    /// <summary>Seconds that the perk added to the last use.</summary>
    public float extraPerkTime;

    protected override void StartEffect() => CarAbilityController.SlickMode(this);
    protected override void StartSpecialEffect(Action accepted) => CarAbilityController.ImplementSpecialSlick(this, accepted, null);
    public override void ShowAbility() => CarAbilityController.ShowSlickAbility(this);
    public override void BreakShowAbility() => CarAbilityController.ShowBreakSlickAbility(this);
    public override string GetInfoText() => "Slick Opponent " + abilityEffectPower;
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseSlick(this);
}

class SlickEffect(CarAbilityController own) : AbilityEffect(own)
{
    const float AboveRoad = 0.1f;
    const float GripOnOil = 0.5f, GripOnOilInRage = 1.5f;
    /// <summary>Radians a second. Without it, oil on a straight would not be felt at all.</summary>
    const float TailWag = 1.8f;
    /// <summary>Share of its speed that the skid costs a car. Else oil would do nothing on a straight, and end every bend in the wall.</summary>
    const float SkidLoss = 0.3f;

    const float OtherOilAhead = 70, FollowerBehind = 120;
    /// <summary>A bend is worth oil when it is this sharp, or, since most tracks are gentler, has this share of the track's sharpest.</summary>
    const float SharpBend = 0.15f, ShareOfSharpestBend = 0.75f;

    public readonly Particles Sliding = own.Add(SlickLooks.Sliding());
    public readonly Particles Patch = own.Add(SlickAbilityHelper.MakePatch());
    readonly Particles spray = own.Add(SlickLooks.Spray());

    Sequence? oilOnRoad, slide;
    float gripBefore;

    /// <summary>Before a tight bend, with somebody following, and not where oil lies already.</summary>
    public bool IsWorthIt()
    {
        bool isFollowed = false;
        foreach (var car in GameController.AllCars)
        {
            if (!Own.IsRival(car))
                continue;
            float lead = Own.LeadOf(car);
            if (car.CarAbilityController!.isUsingSlick && lead is > 0 and < OtherOilAhead)
                return false;
            isFollowed |= lead is < 0 and > -FollowerBehind;
        }
        float worthOil = Math.Min(SharpBend, ShareOfSharpestBend * PositioningCar.Circuit.SharpestBend);
        return isFollowed && WaypointCircuit.BendBetween(Driver.TargetPoint1, Driver.TargetPoint2) > worthOil;
    }

    public void Use(SlickAbility booster) => Restart(ref oilOnRoad, OilOnRoad(booster));

    IEnumerator<Wait> OilOnRoad(SlickAbility booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        Own.isUsingSlick = true;
        Pour(Patch, booster, Road.Below(Own.Position)?.Point + Vector3.UnitY * AboveRoad ?? PlaceOf("Back"));
        Own.CreateOffScreenIndicator(Patch, GameUiController.Instance?.SlickBoosterSprite, showIfBehind: false);
        Own.perks.AfterUsedTriggerBooster(booster);
        booster.extraPerkTime = MoreTimeOf(booster) * booster.durationAtPlayer;
        yield return booster.durationAtPlayer + booster.extraPerkTime;
        Own.OnSlickAbilityFinish?.Invoke();
        WipeUp();
        Patch.MoveUnder(Own);
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    public void WipeUp() => Patch.Active = Own.isUsingSlick = false;

    public void UseByPerk(SlickAbility booster, Action? accepted)
    {
        accepted?.Invoke();
        var patch = SlickAbilityHelper.MakePatch();
        Pour(patch, booster, PlaceOf("Back"));
        patch.After(booster.durationAtPlayer, patch.Destroy);
    }

    void Pour(Actor patch, SlickAbility booster, Vector3 place)
    {
        Own.OnSlickAbilityStart?.Invoke();
        patch.Active = false;
        patch.MoveUnder(null);
        patch.Position = place;
        patch.Rotation = Flat;
        var oil = patch.Get<SlickAbilityHelper>();
        oil.CarAbilityController = Own;
        oil.slickAbility = booster;
        patch.Active = true;
        ShowAt("Egzos", spray);
    }

    /// <summary>This car has driven into a rival's oil.</summary>
    public void Suffer(SlickAbility booster)
    {
        if (IsInvulnerable || !Own.IsShown || Own.perks.CheckImminue(booster) || Own.shieldOpen || Own.sliceActive || Own.nonExposeable)
            return;
        Restart(ref slide, Slide(booster));
        Own.Emote(Emotes.Hindered);
        booster.CarAbilityController.Triumph(Emotes.SlickLanded);
    }

    IEnumerator<Wait> Slide(SlickAbility booster)
    {
        TakeHit(booster);
        Own.sliceActive = true;
        ShowAt("Root", Sliding);
        gripBefore = Car.RearLeftWheel.SidewaysStiffness;
        Car.SetRearSidewaysStiffness(Own.inRageNotExpose ? GripOnOilInRage : GripOnOil);
        var body = Car.RB;
        body.AngularVelocity -= body.Up * MathF.CopySign(RageFactor * TailWag, body.AngularVelocity.Y); // against a bend, which spins the car anyway
        body.Velocity *= 1 - RageFactor * SkidLoss;
        Own.perks.AfterExposedTriggerBooster(booster);
        yield return booster.durationAtOpponent + booster.extraPerkTime;
        RegainGrip();
    }

    /// <summary>The car gets back its own grip, as its level and the weather made it.</summary>
    public void RegainGrip()
    {
        slide?.Stop();
        if (Own.sliceActive)
            Car.SetRearSidewaysStiffness(gripBefore);
        else if (Car.TutorialModeOn)
            Car.SetActiveTutorialSlickEffects(false);
        Sliding.Active = Own.sliceActive = false;
    }
}
