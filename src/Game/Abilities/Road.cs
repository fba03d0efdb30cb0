namespace Kerbstorm;

/// <summary>The surface on which oil and mines lie, and which missiles follow.</summary>
static class Road
{
    const float DeepestDrop = 100;
    /// <summary>A car's position may lie a little inside the road, as its springs give.</summary>
    const float Headroom = 0.5f;

    public static RayHit? Below(Vector3 place) =>
        Physics.RayCastGround(place + Vector3.UnitY * Headroom, -Vector3.UnitY, DeepestDrop, Layers.RoadMask, out var hit) ? hit : null;
}
