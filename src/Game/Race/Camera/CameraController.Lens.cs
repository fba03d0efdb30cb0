namespace Kerbstorm;

// What the lens adds to the plain following: the look ahead, the rush of a turbo, the jolt of a hit, and a soft end of the approach.
partial class CameraController
{
    /// <summary>Degrees by which the lens looks above the car.</summary>
    const float LookAhead = 13;
    const float SettleRate = 3.5f, RushRate = 4, TurboFallBack = 1.3f;
    /// <summary>A hit that changes the car's speed by so many metres a second shakes fully.</summary>
    const float FullJolt = 7, JoltSeconds = 0.18f;

    // What the picture still has of the approach.
    Quaternion turnLeft = Quaternion.Identity;
    float fieldOfViewLeft;

    TurboVisualManager? targetTurbo;

    /// <summary>How much of a turbo the picture shows, 0 to 1.</summary>
    public float Rush { get; private set; }

    /// <summary>Of the followed car, 0 while the camera stands.</summary>
    public float SpeedInKph => follow ? targetController?.SpeedInKPH ?? 0 : 0;

    /// <summary>Locking on turns and zooms at once. The lens takes that jump back and then lets it fade.</summary>
    void SoftenLock(Quaternion atTarget)
    {
        turnLeft = Quaternion.Inverse(atTarget) * Actor.Rotation * turnLeft;
        Actor.Rotation = atTarget;
        fieldOfViewLeft = carCamera.FieldOfView - FieldOfViewAtSpeed;
    }

    /// <summary>The harder the followed car is hit, the more the picture shakes.</summary>
    void Jolt(CarController car, Contact hit)
    {
        float share = (hit.Impulse.Length() / car.RB.Mass / FullJolt).Clamp();
        if (share > 0.1f) carCamera.Below<CameraShake>()?.Shake(JoltSeconds, share);
    }

    void AdjustLens()
    {
        float settled = (SettleRate * Time.Delta).Clamp();
        turnLeft = Quaternion.Slerp(turnLeft, Quaternion.Identity, settled);
        fieldOfViewLeft *= 1 - settled;
        Rush = float.Lerp(Rush, follow && (turbo || targetTurbo is { IsBurning: true }) ? 1 : 0, (RushRate * Time.Delta).Clamp());

        carCamera.LocalRotation = turnLeft * Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(-LookAhead));
        carCamera.LocalPosition = new(0, -0.3f * Rush, -TurboFallBack * Rush);
    }
}
