namespace Kerbstorm;

/// <summary>Tells whether the place where a beam would land is free. It only asks: nothing can drive into it.</summary>
public class BeamBoosterHelper : Actor
{
    readonly Collider[] found = new Collider[16];
    RigidBody ownBody = null!;
    BoxCollider ownBox = null!;
    bool hasLooked;

    public bool onCollisionStayAtCar { get; private set; }
    /// <summary>Never before the first step.</summary>
    public bool IsFree => hasLooked && !onCollisionStayAtCar;

    /// <summary>From now on it looks at the room that the car would take there.</summary>
    public void Watch(CarController car, Vector3 place, Vector3 direction)
    {
        ownBody = car.RB;
        ownBox = (BoxCollider)car.Hull;
        MoveUnder(null);
        Position = place;
        Rotation = Facing(direction);
        hasLooked = onCollisionStayAtCar = false;
        Active = true;
    }

    protected override void OnStep()
    {
        int count = Physics.OverlapBox(Position + Vector3.Transform(ownBox.Center, Rotation), ownBox.Size / 2, Rotation, Layers.CarMask, found);
        hasLooked = true;
        onCollisionStayAtCar = false;
        foreach (var other in found.AsSpan(0, count))
            onCollisionStayAtCar |= other.Body != ownBody;
    }
}
