namespace Kerbstorm;

/// <summary>Leans the body of a car in bends.</summary>
public class BodyTilt : Component
{
    public Actor Body = null!;
    public float MaxAngle = 10;
    public float AngleVelocityMultiplier = 0.2f;
    public float RearAngleVelocityMultiplier = 0.4f;
    /// <summary>Full lean from this speed on, km/h.</summary>
    public float MaxTiltOnSpeed = 60;
    public CarController Car = null!;
    public float Angle { get; private set; }
}
