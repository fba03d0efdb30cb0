namespace Kerbstorm;

/// <summary>Which ways are free.</summary>
public struct EscapeSensorInfo
{
    public bool hittedToRight;
    public float hitDistanceToRight;
    public bool hittedToLeft;
    public float hitDistanceToLeft;
    public bool hittedToForward;
    public float hitDistanceToForward;
    public bool hittedToEdgeRight;
    public float hitDistanceToEdgeRight;
    public bool hittedToEdgeLeft;
    public float hitDistanceToEdgeLeft;

    public readonly bool WayOpen => !hittedToForward;
    public readonly bool WayClosed => hittedToForward;
    public readonly bool WayOpenLeft => !hittedToEdgeLeft;
    public readonly bool WayOpenRight => !hittedToEdgeRight;
    public readonly bool WayToLeft => !hittedToLeft && !hittedToEdgeLeft;
    public readonly bool WayToRight => !hittedToRight && !hittedToEdgeRight;
}
