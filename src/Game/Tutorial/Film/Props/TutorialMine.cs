namespace Kerbstorm;

/// <summary>The mine of the film. It waits for one car and lets all others pass.</summary>
public class TutorialMine : Component
{
    const float HitDistance = 3;

    public readonly Particles Explosion = BoosterLooks.Explosion();
    public Actor? Target;

    public Actor Actor => (Actor)Object;

    /// <param name="drift">Velocity of the car that is to see it.</param>
    public void GoOff(Vector3 drift)
    {
        FilmProps.Blast(Explosion, drift with { Y = 0 });
        Object.Destroy();
    }

    protected override void OnCreated()
    {
        Object.Add(new Model(MineLooks.Mesh) { Radius = 2, LocalScale = new(1.3f) });
        Object.Add(new MineLight { LocalPosition = new(0, .06f, 0), Colour = Vector3.UnitX });
        Object.Add(Explosion);
    }

    protected override void OnStep()
    {
        if (Target is not { IsShown: true } || Vector3.Distance(Target.Position, Actor.Position) >= HitDistance)
            return;
        FilmProps.Throw(Target);
        TutorialVoiceOver.instance.PlayVoiceClip(12);
        GoOff(Target.Get<RigidBody>().Velocity);
    }
}
