namespace Engine;

/// <summary>Where a wheel meets the ground.</summary>
/// <param name="Load">How hard it is pressed on, in newton.</param>
/// <param name="ForwardSlip">Of the tread against the ground, as a share of the speed; negative while braking.</param>
/// <param name="SidewaysSlip">In radians; positive when the wheel slides to the right.</param>
public record struct WheelHit(Collider? Ground, Vector3 Point, Vector3 Normal, float Load, float ForwardSlip, float SidewaysSlip);
