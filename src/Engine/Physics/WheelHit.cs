namespace Engine;

/// <summary>Where a wheel meets the ground.</summary>
/// <param name="ForwardSlip">Of the tread against the ground, as a share of the speed; negative while braking.</param>
/// <param name="SidewaysSlip">In radians; positive when the wheel slides to the right.</param>
public record struct WheelHit(Collider? Ground, Vector3 Point, float ForwardSlip, float SidewaysSlip);
