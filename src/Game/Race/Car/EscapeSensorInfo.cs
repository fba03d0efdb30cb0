namespace Kerbstorm;

/// <summary>Which ways are free.</summary>
public struct EscapeSensorInfo(
    bool right, float rightDistance, bool left, float leftDistance, bool forward, float forwardDistance,
    bool edgeRight, float edgeRightDistance, bool edgeLeft, float edgeLeftDistance)
{
    public bool hittedToRight = right;
    public float hitDistanceToRight = rightDistance;
    public bool hittedToLeft = left;
    public float hitDistanceToLeft = leftDistance;
    public bool hittedToForward = forward;
    public float hitDistanceToForward = forwardDistance;
    public bool hittedToEdgeRight = edgeRight;
    public float hitDistanceToEdgeRight = edgeRightDistance;
    public bool hittedToEdgeLeft = edgeLeft;
    public float hitDistanceToEdgeLeft = edgeLeftDistance;

    public readonly bool WayOpen => !hittedToForward;
    public readonly bool WayClosed => hittedToForward;
    public readonly bool WayOpenLeft => !hittedToEdgeLeft;
    public readonly bool WayOpenRight => !hittedToEdgeRight;
    public readonly bool WayToLeft => !hittedToLeft && !hittedToEdgeLeft;
    public readonly bool WayToRight => !hittedToRight && !hittedToEdgeRight;

    public void Set(EscapeSensorInfo ways) => this = ways;
}
