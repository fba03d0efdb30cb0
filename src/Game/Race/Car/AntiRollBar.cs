namespace Kerbstorm;

/// <summary>Ties the two wheels of an axle together, so that the car leans less in bends.</summary>
public class AntiRollBar(RigidBody carRigidbody, WheelCollider wheelL, WheelCollider wheelR) : Component
{
    public RigidBody CarRigidbody = carRigidbody;
    public WheelCollider WheelL = wheelL, WheelR = wheelR;
    public float Stiffness = 10000;

    protected override void OnStep()
    {
        float force = (Travel(WheelL) - Travel(WheelR)) * Stiffness;
        Push(WheelL, -force);
        Push(WheelR, force);
    }

    /// <summary>0 pressed in, 1 hanging out.</summary>
    static float Travel(WheelCollider wheel) =>
        wheel.GetGroundHit(out var hit) ? (wheel.Center.Y - ((Actor)wheel.Object).ToLocal(hit.Point).Y - wheel.Radius) / wheel.SuspensionDistance : 1;

    void Push(WheelCollider wheel, float force)
    {
        var mount = (Actor)wheel.Object;
        if (wheel.IsGrounded)
            CarRigidbody.AddForce(mount.Up * force, mount.Position);
    }
}
