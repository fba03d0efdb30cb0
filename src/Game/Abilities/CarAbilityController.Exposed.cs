/*
 * Applies boosters that hit this car. An Expose method first asks whether the hit is kept off,
 * then the hit is booked as rage and combo and its effect applied. Sleep, oil, shock wave and
 * sabotage last a while and run as sequences, one field for each kind, so a new hit can restart
 * its kind; mines and missiles push once. The SetNormal methods serve both the natural end and an
 * early one. A perk's relief is read before the perks hear of the hit, so their reaction cannot
 * alter it for this hit.
 */
namespace Kerbstorm;

/// <summary>What opponents' boosters do to this car.</summary>
partial class CarAbilityController
{
    const float SmallestSleepRelief = 0.1f;
    /// <summary>
    /// Absolute stiffness values for the rear wheels, not factors of the car's own grip. In rage
    /// the car keeps three times as much.
    /// </summary>
    const float GripOnOil = 0.5f, GripOnOilInRage = 1.5f;
    /// <summary>Radians a second. Without it, oil on a straight would not be felt at all.</summary>
    const float TailWag = 1.8f;
    /// <summary>Share of its speed that the skid costs a car. Else oil would do nothing on a straight, and end every bend in the wall.</summary>
    const float SkidLoss = 0.3f;
    const float HeadingHeldSeconds = 1;
    const float MineSoftening = 1.5f, MissileLift = 2;

    /// <summary>
    /// Null until the first hit of that kind.
    /// </summary>
    Sequence? sleeping, sliding, pushedByWave, sabotaged;
    /// <summary>
    /// Holds a valid grip only while sliceActive is true.
    /// </summary>
    float gripBeforeOil;

    /// <summary>
    /// A car without a resetter counts as vulnerable, since the pattern does not match null.
    /// </summary>
    bool IsInvulnerable => CarController.CarResetterInstance is { Invulnerable: true };

    public void ExposeSleep(SleepAbility booster)
    {
        if (IsInvulnerable || WardsOff(booster) || nonExposeable)
            return;
        this.Restart(ref sleeping, Sleep(booster));
        Emote(Emotes.Hindered);
    }

    IEnumerator<Wait> Sleep(SleepAbility booster)
    {
        TakeHit(booster);
        isExposeSleep = true;
        float less = LessOf(booster);
        // No relief stays at 0. Above that, 0.04 is raised to 0.1 and 1.2 is cut to 1, so the
        // strength cannot turn negative.
        if (less > 0)
            less = Math.Clamp(less, SmallestSleepRelief, 1);
        // A power of 5 with a relief of 0.2 has strength 4 and gives 0.25. In rage the strength is
        // 2 and the result 0.5.
        CarController.SleepMultiplier = 1 / Math.Max(Strength(booster, less), 1); // however weak, it never helps
        ShowAt("Root", stunParticleForSleep);
        perks.AfterExposedTriggerBooster(booster);
        // The extra time is read after the perks were told, so a change they make to it then still
        // counts for this sleep.
        yield return booster.durationAtPlayer + booster.extraPerkTime;
        // This stops the very sequence that is running here, so nothing that has to wait may
        // follow it.
        SetNormalSleep();
    }

    public void ExposeSlickAbility(SlickAbility booster)
    {
        // A car already on oil is not caught again; otherwise the low grip of the first patch
        // would be saved as its normal one. The shield is tested by its flag and not by
        // ShieldHolds, so it keeps oil off without a ping or an emote.
        if (IsInvulnerable || !IsShown || perks.CheckImminue(booster) || shieldOpen || sliceActive || nonExposeable)
            return;
        this.Restart(ref sliding, Slide(booster));
        Emote(Emotes.Hindered);
        booster.CarAbilityController.Triumph(Emotes.SlickLanded);
    }

    IEnumerator<Wait> Slide(SlickAbility booster)
    {
        TakeHit(booster);
        sliceActive = true;
        ShowAt("Root", stunParticleForSlick);
        // Has to be read before the next line overwrites it; SetNormalSlick puts it back.
        gripBeforeOil = CarController.RearLeftWheel.SidewaysStiffness;
        CarController.SetRearSidewaysStiffness(inRageNotExpose ? GripOnOilInRage : GripOnOil);
        var body = CarController.RB;
        // A turn rate of exactly 0 takes the sign of its zero, so the tail swings on a straight
        // too: by 1.8, or by 0.9 in rage.
        body.AngularVelocity -= body.Up * MathF.CopySign(RageFactor * TailWag, body.AngularVelocity.Y); // against a bend, which spins the car anyway
        // Leaves 70 percent of the speed, or 85 percent in rage.
        body.Velocity *= 1 - RageFactor * SkidLoss;
        perks.AfterExposedTriggerBooster(booster);
        yield return booster.durationAtOpponent + booster.extraPerkTime;
        SetNormalSlick();
    }

    public void ExposeShockWave(ShockWaveAbility booster)
    {
        if (IsInvulnerable || WardsOff(booster))
            return;
        if (nonExposeable)
        {
            Log.Debug("The shock wave does not reach this car.");
            return;
        }
        this.Restart(ref pushedByWave, RideWave(booster));
        Emote(Emotes.Shaken);
    }

    IEnumerator<Wait> RideWave(ShockWaveAbility booster)
    {
        var attacker = booster.CarAbilityController;
        ShakeCamera();
        TakeHit(booster);
        // The attacker's radius perk can only widen the wave: a distance of 20 with a share of 0.5
        // reaches 30, and a negative share counts as 0.
        float less = LessOf(booster), more = Math.Max(attacker.perks.GetMoreRadiusPercentage(booster), 0);
        perks.AfterExposedTriggerBooster(booster);
        // Must come before the blast, or the push could already have set the car turning.
        CarController.RB.Frozen = Axes.TurnY; // thrown aside, but not spun round
        Blast(Strength(booster, less), attacker.CarController.Actor.Position, booster.abilityEffectDistance * (1 + more));
        yield return HeadingHeldSeconds;
        CarController.RB.Frozen = Axes.None;
    }

    public void ExposeShockMine(Shockmine booster, Vector3 explosionPoint)
    {
        if (WardsOff(booster) || nonExposeable)
            return;
        ShakeCamera();
        float less = Math.Max(perks.GetLessEffectPercentage(booster), 0);
        // The own mine still pushes the car at the same strength; what falls away is the rage, the
        // combo and the news to the perks.
        if (booster.CarAbilityController == this)
            OnHit?.Invoke(booster); // nobody earns anything by the own mine
        else
        {
            TakeHit(booster);
            perks.AfterExposedTriggerBooster(booster);
            booster.CarAbilityController.Triumph(Emotes.TrapLanded);
        }
        // A power of 3000 without relief pushes with 2000, and with 1000 in rage.
        Blast(Strength(booster, less) / MineSoftening, explosionPoint, booster.abilityEffectDistance);
        Emote(Emotes.Shaken);
    }

    public void ExposeSabotage(Sabotage booster)
    {
        if (IsInvulnerable || WardsOff(booster))
            return;
        booster.CarAbilityController.Emote(Emotes.TrapLanded);
        this.Restart(ref sabotaged, Drag(booster));
    }

    IEnumerator<Wait> Drag(Sabotage booster)
    {
        TakeHit(booster);
        float less = LessOf(booster);
        perks.AfterExposedTriggerBooster(booster);
        // 1 is normal drag, so strong relief can cancel the sabotage but not make the car faster
        // than usual.
        Driver.DragMultiplier = Math.Max(Strength(booster, less), 1);
        // The particles must have a Spanner below them, or this line throws. The thrower is set
        // before they are shown.
        stunSabotageParticle.Below<Spanner>()!.Thrower = booster.CarAbilityController;
        ShowAt("Root", stunSabotageParticle);
        yield return booster.durationAtOpponent + booster.extraPerkTime;
        SetNormalSabotage();
    }

    public void ExposeMissileBooster(Missile booster, Vector3 explosionPosition)
    {
        if (!IsShown || perks.CheckImminue(booster) || IsInvulnerable || ShieldHolds() || nonExposeable)
            return;
        ShakeCamera();
        TakeHit(booster);
        float less = LessOf(booster);
        perks.AfterExposedTriggerBooster(booster);
        Blast(Strength(booster, less), explosionPosition, booster.abilityEffectDistance, MissileLift);
        booster.CarAbilityController.Emote(Emotes.MissileLanded);
        Emote(Emotes.BlownUp);
    }

    /// <summary>
    /// Not a plain question: if the shield is what stops the hit, it pings and the car emotes.
    /// ExposeSleep, ExposeShockWave and ExposeSabotage therefore ask for invulnerability first, so
    /// that the shield does not answer for it.
    /// </summary>
    bool WardsOff(Booster booster) => !IsShown || perks.CheckImminue(booster) || ShieldHolds();

    bool ShieldHolds()
    {
        if (!shieldOpen)
            return false;
        shieldParticle.Ping();
        Emote(Emotes.Cool);
        return true;
    }

    /// <summary>Rage for this car, combo for the attacker.</summary>
    void TakeHit(Booster booster)
    {
        var attacker = booster.CarAbilityController;
        // Tells this car's listeners whose perk struck, but only when a perk fired the booster.
        if (booster.IsPerk)
            OnExposedOtherCarPerk?.Invoke(attacker.perks);
        rageObserver.AddRageValue(RageForBeingHit);
        attacker.AddAreaOfEffectScore(ComboForHit);
        OnHit?.Invoke(booster);
    }

    float LessOf(Booster booster) => Granted(perks.GetLessEffectPercentage(booster));

    float RageFactor => inRageNotExpose ? 0.5f : 1;

    /// <summary>What is left of a booster's power after perk and rage.</summary>
    float Strength(Booster booster, float less) => RageFactor * (1 - less) * booster.abilityEffectPower;

    void Blast(float force, Vector3 centre, float radius, float lift = 0)
    {
        CarController.RB.AddExplosion(force, centre, radius, lift);
        ShowAt("Root", dazedParticle);
        if (IsPlayer)
            Play("crash_heavy");
    }

    /// <summary>Pushes already given are not undone.</summary>
    public void CancelAllExposed(bool cancelTurbo)
    {
        // The shock wave is missing from these on purpose of its timing: its hold on the heading
        // ends by itself after HeadingHeldSeconds.
        SetNormalSlick();
        SetNormalSleep();
        SetNormalSabotage();
        if (cancelTurbo)
            StopAndDisableTurbo();
    }

    public void SetNormalSleep()
    {
        sleeping?.Stop();
        CarController.SleepMultiplier = SleepMultiplier = 1;
        stunParticleForSleep.Active = isExposeSleep = false;
    }

    /// <summary>The car gets back its own grip, as its level and the weather made it.</summary>
    public void SetNormalSlick()
    {
        sliding?.Stop();
        // Without this test, a call on a car that is not on oil would write an outdated grip, or 0
        // if it never touched any.
        if (sliceActive)
            CarController.SetRearSidewaysStiffness(gripBeforeOil);
        else if (CarController.TutorialModeOn)
            CarController.SetActiveTutorialSlickEffects(false);
        // The flag may fall only after the test above has used it.
        stunParticleForSlick.Active = sliceActive = false;
    }

    public void SetNormalSabotage()
    {
        sabotaged?.Stop();
        stunSabotageParticle.Active = false;
        Driver.DragMultiplier = 1;
    }
}
