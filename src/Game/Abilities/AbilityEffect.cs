namespace Kerbstorm;

/// <summary>
/// What one kind of ability does on one car: when the car uses it, and when that of a rival hits the car.
/// Here stands what several of them share.
/// </summary>
abstract class AbilityEffect(CarAbilityController own)
{
    const float RageForBeingHit = 50;
    const int ComboForHit = 1;

    /// <summary>Lays what is drawn upright on the ground.</summary>
    protected static readonly Quaternion Flat = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.PI / 2);

    protected readonly CarAbilityController Own = own;
    protected CarController Car => Own.CarController;
    protected DriftAIControl Driver => Car.DriftAIControlComponent!;

    /// <summary>Every timed effect is one held routine on the car, so a repeated one begins anew.</summary>
    protected void Restart(ref Sequence? held, IEnumerator<Wait> steps) => Own.Restart(ref held, steps);

    // What the own perk adds to a use. The perk shows that it has acted.

    protected float MoreTimeOf(Booster booster) => Granted(Own.perks.GetMoreTimePercentage(booster));

    protected float Granted(float share)
    {
        if (share <= 0)
            return 0;
        Own.perks.HandleUsed();
        return share;
    }

    // What a hit on this car comes to.

    /// <summary>For a moment after the car was put back on the road.</summary>
    protected bool IsInvulnerable => Car.CarResetterInstance is { Invulnerable: true };
    protected bool WardsOff(Booster booster) => !Own.IsShown || Own.perks.CheckImminue(booster) || Own.Shield.Holds();

    /// <summary>Rage for this car, combo for the attacker.</summary>
    protected void TakeHit(Booster booster)
    {
        var attacker = booster.CarAbilityController;
        if (booster.IsPerk)
            Own.OnExposedOtherCarPerk?.Invoke(attacker.perks);
        Own.rageObserver.AddRageValue(RageForBeingHit);
        attacker.AddAreaOfEffectScore(ComboForHit);
        Own.OnHit?.Invoke(booster);
    }

    protected float LessOf(Booster booster) => Granted(Own.perks.GetLessEffectPercentage(booster));

    protected float RageFactor => Own.inRageNotExpose ? 0.5f : 1;

    /// <summary>What is left of a booster's power after perk and rage.</summary>
    protected float Strength(Booster booster, float less) => RageFactor * (1 - less) * booster.abilityEffectPower;

    protected void Blast(float force, Vector3 centre, float radius, float lift = 0)
    {
        Car.RB.AddExplosion(force, centre, radius, lift);
        ShowAt("Root", Own.DazedParticle);
        if (Car.IsPlayer)
            Own.Play("crash_heavy");
    }

    // Where things are shown and dropped.

    protected Vector3 PlaceOf(string part) => ((Actor)Car.Object.Child(part)!).Position;

    protected void ShowAt(string part, Actor effect)
    {
        effect.Position = PlaceOf(part);
        effect.Replay();
    }
}
