namespace Kerbstorm;

/// <summary>The oil of the film. It waits for one car and lets all others pass.</summary>
public class TutorialSlick : Component
{
    const float HitDistance = 4, LingerSeconds = 1, MarkSeconds = 4;
    static readonly Vector3 MarkPlace = new(0, 1.6f, 0), AboveRoad = new(0, .12f, 0);

    public CarController? TargetCarController;
    public Func<Particles>? ParticleTemplate;

    protected override void OnCreated()
    {
        Object.Add(new Puddle { LocalPosition = AboveRoad });
        Object.Attach(new AudioSource { Clip = SoundBank.Find("oil_splash"), PlaysWhenShown = true });
    }

    protected override void OnStep()
    {
        if (TargetCarController is not { } car || Vector3.Distance(car.Actor.Position, ((Actor)Object).Position) >= HitDistance)
            return;
        TargetCarController = null;
        car.SetActiveTutorialSlickEffects(true);
        car.Object.Get<StuntDriver>().Pirouette();
        After(LingerSeconds, Object.Destroy);

        var mark = car.Object.Add(ParticleTemplate!());
        mark.LocalPosition = MarkPlace;
        mark.Attach(new DestroyWithTimer { Lifetime = MarkSeconds });
        mark.Active = true;
    }
}
