namespace Kerbstorm;

/// <summary>Keeps a painted shadow level with the ground, however its car leans.</summary>
public class ProjectorStabilizationTransform : Component
{
    public CarController? Car;

    protected override void OnStarted()
    {
        Car = Object.Above<CarController>();
        if (Car == null)
            Object.Destroy();
    }

    protected override void OnFrame()
    {
        var heading = Car!.Actor.Forward with { Y = 0 };
        if (heading != default)
            ((Actor)Object).Rotation = Actor.Facing(heading);
    }
}
