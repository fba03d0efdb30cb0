namespace Kerbstorm;

// What the lens adds to the plain following: the look ahead, the rush of a turbo, and a soft end of the approach.
partial class CameraController
{
    /// <summary>Degrees by which the lens looks above the car.</summary>
    const float LookAhead = 12.5f;
    const float SettleRate = 3.5f, RushRate = 4, TurboFallBack = 1.3f;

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
