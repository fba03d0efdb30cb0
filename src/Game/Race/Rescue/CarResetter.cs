namespace Kerbstorm;

/// <summary>Puts a car back on the track that is stuck, rolled over or off the road.</summary>
public partial class CarResetter : Component
{
    public const float RequiredNoProgressDurationForReset = 1.5f;
    public const float RequiredCarRolledDurationForReset = 1;
    public const float RequiredRaycastNotHitRoadDurationForReset = 2.5f;
    public const float RequiredPositionDidntChangeDurationForReset = 1;
    public const float PositionChangeCheckInterval = 0.25f;
    public const float InitialAllowedTime = 10;
    public const float TeleportAllowedTime = 5;
    public const float ResetInvulnerableDuration = 1;

    public int RoadLayerMask;
    /// <summary>There is road below the car.</summary>
    public bool RaycastIsHittingRoad { get; private set; } = true;
    /// <summary>Just put back: nothing can hurt it.</summary>
    public bool Invulnerable { get; private set; }
}
