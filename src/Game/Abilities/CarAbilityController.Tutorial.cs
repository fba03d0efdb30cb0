/*
 * Sets looks and multipliers of the boosters directly, without asking for cooldown, perks, shield
 * or score. Methods with a switch leave their values in place until they are called again to turn
 * them off. Mine, oil and rocket are props made through Spawn, while the shock wave and the beam
 * are sequences that the caller has to run.
 */
namespace Kerbstorm;

/// <summary>The effects without rules, for the filmed tutorial. The caller switches them off again.</summary>
partial class CarAbilityController
{
    /// <summary>
    /// A pull of 0.2 equals a real sleep of strength 5, since that sets 1 / strength.
    /// </summary>
    const float TutorialSleepPull = 0.2f, TutorialSabotageDrag = 20, TutorialBoosterRange = 25;
    /// <summary>
    /// Added in world axes and not turned with the car, so the mine lies 4 along the world's Z
    /// whichever way the car faces.
    /// </summary>
    static readonly Vector3 TutorialMarkOffset = new(0, 2, 0), TutorialMineOffset = new(0, 0, 4);

    public void TutorialTurbo(bool activate, float power)
    {
        if (activate)
            Turbo.Light(power);
        else
            Turbo.PutOut();
    }

    public void TutorialSleep(bool activate, CarController target)
    {
        // The mark belongs to the target and the wave to this car, so the target needs an ability
        // controller of its own.
        var mark = target.CarAbilityController!.stunParticleForSleep;
        target.SleepMultiplier = activate ? TutorialSleepPull : 1;
        if (activate)
        {
            WaveRings.Send(sleepParticle, TutorialBoosterRange);
            mark.Position = target.Actor.Position + TutorialMarkOffset;
        }
        sleepParticle.Active = mark.Active = activate;
    }

    public void TutorialSabotage(DriftAIControl target, bool active)
    {
        target.DragMultiplier = active ? TutorialSabotageDrag : 1;
        // The particles belong to this car and are only lent to the target. The call that switches
        // off brings them back, so it must not be left out.
        stunSabotageParticle.MoveUnder(active ? target.Object : this);
        if (active)
            stunSabotageParticle.Position = target.Car.Actor.Position + TutorialMarkOffset;
        stunSabotageParticle.Active = active;
    }

    /// <summary>
    /// Acts on this car, not on a target. A drag of 1 restores normal driving.
    /// </summary>
    public void TutorialSlowDown(float drag) => CarController.DriftAIControlComponent!.DragMultiplier = drag;

    public void TutorialRage(bool activate)
    {
        meshEffectsController.SetRageEffect(activate);
        // Changes the look and the pull alone: the boosters stay unlocked, and touching a car does
        // not shove it.
        CarController.RageSpeedCross = activate ? RageEffect.Pull : 1;
    }

    public void TutorialShield(bool active) => shieldParticle.Active = active;

    public void TutorialMine(Template mine, Actor target) =>
        Spawn<TutorialMine>(mine, CarController.Actor.Position + TutorialMineOffset, Quaternion.Identity, made => made.Target = target);

    public void TutorialSlick(Template slick, CarController target) =>
        Spawn<TutorialSlick>(slick, CarController.Actor.Position, Quaternion.Identity,
            made =>
            {
                made.TargetCarController = target;
                made.ParticleTemplate = SlickLooks.Sliding;
            })
        .Object.Below<Particles>()?.Emit(1);

    /// <summary>
    /// The given position counts only with useCustomPosition; otherwise the rocket starts one unit
    /// above the car, and in both cases it points the way the car does.
    /// </summary>
    public TutorialRocket TutorialRocket(Template rocket, Actor target, bool useCustomPosition, Vector3 position, bool first) =>
        Spawn<TutorialRocket>(rocket, useCustomPosition ? position : CarController.Actor.Position + Vector3.UnitY, CarController.Actor.Rotation,
            made =>
            {
                made.Target = target;
                made.IsFirstRocket = first;
            });

    /// <summary>
    /// Activation comes last, so that place, rotation and the fields set by fill are ready when the
    /// prop becomes active. The template's actor must carry a T.
    /// </summary>
    static T Spawn<T>(Template template, Vector3 position, Quaternion rotation, Action<T> fill) where T : Component
    {
        var prop = (Actor)template.Make();
        prop.Position = position;
        prop.Rotation = rotation;
        var made = prop.Get<T>();
        fill(made);
        prop.Active = true;
        return made;
    }

    /// <summary>
    /// Calling it does nothing until the sequence is run, as the body of an iterator starts with
    /// its first step.
    /// </summary>
    public IEnumerator<Wait> TutorialShockwave()
    {
        WaveRings.Send(shockWaveParticle, TutorialBoosterRange);
        yield return ShockWaveLooks.Seconds;
        shockWaveParticle.Active = false;
    }

    /// <summary>To the middle of the road, whoever is there; it never counts a lap.</summary>
    public IEnumerator<Wait> TutorialBeam(float distance)
    {
        // The distance counts from where the car is now: at 300 along the track, 50 leads to 350.
        distance += TrackDistance;
        var landing = PositioningCar.Circuit.GetRoutePoint(distance);
        Beam.Leap(distance, landing, landing.position);
        yield return BeamLooks.FlashSeconds;
    }
}
