namespace Kerbstorm;

// What the lens adds to the plain following: the look ahead, the rush of a turbo, the jolt of a hit, and a soft approach.
partial class CameraController
{
    /// <summary>Degrees by which the lens looks above the car.</summary>
    const float LookAhead = 13;
    const float SettleRate = 3.5f, CoastBrake = 8, RushRate = 4, TurboFallBack = 1.3f;
    /// <summary>A hit that changes the car's speed by so many metres a second shakes fully.</summary>
    const float FullJolt = 4, JoltSeconds = 0.18f;

    // The approach is over in a few frames. The picture lags behind it by these, which fade: it glides.
    Vector3 wayLeft;
    Quaternion turnLeft = Quaternion.Identity;
    float fieldOfViewLeft;

    Vector3 coasting;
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
        float share = MathF.Sqrt((hit.Impulse.Length() / car.RB.Mass / FullJolt).Clamp());
        if (share > 0.2f) carCamera.Below<CameraShake>()?.Shake(JoltSeconds, share);
    }

    /// <summary>When the following ends, the picture rolls out instead of stopping dead.</summary>
    void Coast()
    {
        coasting *= 1 - (CoastBrake * Time.Delta).Clamp();
        wayLeft += coasting * Time.Delta;
    }

    void AdjustLens()
    {
        float settled = (SettleRate * Time.Delta).Clamp();
        turnLeft = Quaternion.Slerp(turnLeft, Quaternion.Identity, settled);
        fieldOfViewLeft *= 1 - settled;
        if (follow) (wayLeft, coasting) = (wayLeft * (1 - settled), targetController?.RB.Velocity ?? default);
        else Coast();
        Rush = float.Lerp(Rush, follow && (turbo || targetTurbo is { IsBurning: true }) ? 1 : 0, (RushRate * Time.Delta).Clamp());

        carCamera.LocalRotation = turnLeft * Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(-LookAhead));
        carCamera.LocalPosition = Vector3.Transform(wayLeft, Quaternion.Inverse(Actor.Rotation)) + new Vector3(0, -0.3f, -TurboFallBack) * Rush;
    }
}
