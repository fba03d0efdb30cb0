namespace Kerbstorm;

/// <summary>Knows which cars are in the sphere trigger on its actor, and which way that moves.</summary>
public class OpponentDetector : Component
{
    const float LeastMove = 0.00001f;

    Vector3 lastPosition;

    public List<CarController> opponents { get; } = [];
    public Vector3 movementDirection { get; private set; }

    protected override void OnCreated()
    {
        var sphere = Object.Get<SphereCollider>();
        sphere.Entered += other =>
        {
            if (CarOf(other) is { } car)
                opponents.Add(car);
        };
        sphere.Left += other =>
        {
            if (CarOf(other) is { } car)
                opponents.Remove(car);
        };
        lastPosition = sphere.Actor.Position;
    }

    protected override void OnFrame()
    {
        var move = ((Actor)Object).Position - lastPosition;
        movementDirection = move.Length() > LeastMove ? Vector3.Normalize(move) : default;
        lastPosition += move;
    }

    static CarController? CarOf(Collider collider) => collider.Tag == Tags.Car ? collider.Object.Above<CarController>() : null;
}
