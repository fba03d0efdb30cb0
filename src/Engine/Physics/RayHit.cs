namespace Engine;

/// <summary>The nearest thing on a ray.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
