/*
 * Passes each booster call on this car to the effect object that carries it out. The groups follow
 * the life of a use: the car's own use, a free one by a perk, a hit suffered, an early end, an
 * opponent's question whether it pays, and the preview while the button is held. The routing
 * methods keep no state here, so a change to timing or strength belongs in the effect objects.
 * Cooldown, showing and using go through the boosters themselves instead.
 */
namespace Kerbstorm;

/// <summary>The door to the boosters: it only hands on. What each does stands in the folder with its name.</summary>
partial class CarAbilityController
{
    /// <summary>
    /// Multiplied by the place in the list, so the boosters become ready one after another: 5 for
    /// the first, 10 for the second, 15 for the third.
    /// </summary>
    const float FirstCoolDownPerSlot = 5;

    /// <summary>
    /// Readonly, so an effect object stays with the car as long as the controller does, and so does
    /// what it remembers between calls.
    /// </summary>
    internal readonly TurboEffect Turbo;
    internal readonly SleepEffect Sleep;
    internal readonly SlickEffect Slick;
    internal readonly ShockWaveEffect ShockWave;
    internal readonly ShieldEffect Shield;
    internal readonly MineEffect Mine;
    internal readonly MissileEffect Missile;
    internal readonly BeamEffect Beam;
    internal readonly SabotageEffect Sabotage;

    /// <summary>Starts the first cooldown of every booster.</summary>
    public void InitAbilityUsage()
    {
        // Index counts from 0. Without the + 1 the first booster would start with a cooldown of 0.
        foreach (var (slot, booster) in CarAbilities.Index())
            booster.StartCoolDown(FirstCoolDownPerSlot * (slot + 1));
    }

    /// <summary>
    /// These two calls go to the booster and not to an effect, so the caller need not know which
    /// kind it holds.
    /// </summary>
    public void ShowAbility(Booster booster) => booster.ShowAbility();
    public void ImplementAbility(Booster booster) => booster.ImplementAbility();

    // The car uses its own.

    public void TurboMode(TurboAbility booster) => Turbo.Use(booster);
    public void SleepMode(SleepAbility booster) => Sleep.Use(booster);
    public void SlickMode(SlickAbility booster) => Slick.Use(booster);
    public void ShockWaveMode(ShockWaveAbility booster) => ShockWave.Use(booster);
    public void ImplementShieldAbility(Shield booster) => Shield.Use(booster);
    public void ImplementShockMine(Shockmine booster) => Mine.Use(booster);
    public void ImplementMissileAbility(Missile booster) => Missile.Use(booster);
    public void ImplementBeamAbility(Beam booster) => Beam.Use(booster);
    /// <summary>
    /// The target has to be chosen beforehand. ImplementableSabotage may give null, which must be
    /// ruled out before calling this.
    /// </summary>
    public void SabotageMode(Sabotage booster, CarController target) => Sabotage.Use(booster, target);

    // Its perk fires one for free. Each tells its success before its effect, and none wakes the own perk again.

    public void ImplementSpecialTurboAbility(TurboAbility booster, Action? success, Action? failed) => Turbo.UseByPerk(booster, success);
    public void ImplementSpecialSleepAbility(SleepAbility booster, Action? success, Action? failed) => Sleep.UseByPerk(booster, success);
    public void ImplementSpecialSlick(SlickAbility booster, Action? success, Action? failed) => Slick.UseByPerk(booster, success);
    public void ImplementSpecialShockWaveAbility(ShockWaveAbility booster, Action? success, Action? failed) => ShockWave.UseByPerk(booster, success);
    /// <summary>
    /// The beam is also handed the failed callback. From the other free uses here only success is
    /// passed on, so a caller must not wait for failed there.
    /// </summary>
    public void ImplementSpecialBeamAbility(Beam booster, Action? success, Action? failed) => Beam.UseByPerk(booster, success, failed);
    public void ImplementSpecialSabotageAbility(Sabotage booster, CarController target, Action? success, Action? failed) =>
        Sabotage.UseByPerk(booster, target, success);

    // One hits it.

    public void ExposeSleep(SleepAbility booster) => Sleep.Suffer(booster);
    public void ExposeSlickAbility(SlickAbility booster) => Slick.Suffer(booster);
    public void ExposeShockWave(ShockWaveAbility booster) => ShockWave.Suffer(booster);
    /// <summary>
    /// A mine bursts away from the car that laid it, so the caller has to supply the place; the
    /// booster alone does not tell it.
    /// </summary>
    public void ExposeShockMine(Shockmine booster, Vector3 explosionPoint) => Mine.Suffer(booster, explosionPoint);
    public void ExposeMissileBooster(Missile booster, Vector3 explosionPosition) => Missile.Suffer(booster, explosionPosition);
    public void ExposeSabotage(Sabotage booster) => Sabotage.Suffer(booster);

    // An effect ends early. Pushes already given are not undone.

    public void SetNormalSlick() => Slick.RegainGrip();
    public void SetNormalSleep() => Sleep.WakeUp();
    public void SetNormalSabotage() => Sabotage.Mend();
    public void StopAndDisableTurbo() => Turbo.Stop();

    /// <summary>
    /// The turbo is the car's own gain and not something suffered, so the caller decides about it:
    /// an opening shield passes false and lets it burn, starting rage passes true.
    /// </summary>
    public void CancelAllExposed(bool cancelTurbo)
    {
        SetNormalSlick();
        SetNormalSleep();
        SetNormalSabotage();
        if (cancelTurbo)
            StopAndDisableTurbo();
    }

    // An opponent asks whether a use is worth it now, and whom it would hit.

    public bool ShouldUseTurbo(TurboAbility booster) => Turbo.IsWorthIt();
    public bool ShouldUseSleep(SleepAbility booster) => Sleep.IsWorthIt(booster);
    public bool ShouldUseSlick(SlickAbility booster) => Slick.IsWorthIt();
    public bool ShouldUseShockWave(ShockWaveAbility booster) => ShockWave.IsWorthIt(booster);
    /// <summary>
    /// A static call without arguments: unlike the sleep and shock wave answers, this one is given
    /// neither the car nor the booster.
    /// </summary>
    public bool ShouldUseShockMine() => MineEffect.IsWorthIt();
    public bool ShouldAiUseSabotage(Sabotage booster) => SabotageEffect.IsWorthIt();
    public bool ShouldAiUsShield() => ShieldEffect.IsWorthIt();
    public bool ShouldAiUseMissile(Missile booster) => MissileEffect.IsWorthIt();
    public bool ShouldAiUseBeam(Beam booster) => BeamEffect.IsWorthIt();
    /// <summary>
    /// Null means that there is nobody to hit, so test the result before firing at it.
    /// </summary>
    public CarController? FindMissileTarget() => Missile.FindTarget();
    public CarController? ImplementableSabotage() => Sabotage.FindTarget();

    // The player holds its button.

    public void ShowSleepAbility(SleepAbility booster) => Sleep.ShowRange(booster);
    /// <summary>
    /// Hides the circle alone; a sleep effect that is already running goes on.
    /// </summary>
    public void BreakShowAbility(SleepAbility booster) => Sleep.Circle.Active = false;
    public void ShowShockWaveAbility(ShockWaveAbility booster) => ShockWave.ShowRange(booster);
    public void BreakShowShockWaveAbility(ShockWaveAbility booster) => ShockWave.Circle.Active = false;
    /// <summary>
    /// The turbo has no range to draw, so pressing and letting go do the same: both refresh the
    /// text on the button.
    /// </summary>
    public void ShowTurboAbility(TurboAbility booster) => RefreshInfoText(booster);
    public void BreakShowTurboAbility(TurboAbility booster) => RefreshInfoText(booster);
    public void ShowSlickAbility(SlickAbility booster) => RefreshInfoText(booster);
    public void ShowBreakSlickAbility(SlickAbility booster) => RefreshInfoText(booster);

    /// <summary>
    /// Looks up the button by its booster. If none matches, FirstOrDefault gives an empty pair
    /// whose Key is null, and the call does nothing; the same holds while the race screen or its
    /// ability view is missing.
    /// </summary>
    static void RefreshInfoText(Booster booster) =>
        GameUiController.Instance?.playerCarAbilityViewController?.abilityViewCustom
            .FirstOrDefault(button => button.Value == booster).Key?.ShowAbilityView(booster.GetInfoText());
}
