namespace Kerbstorm;

/// <summary>A point of the track path with the lanes beside it: the normal one on the right, the opposite one on the left.</summary>
public struct RoutePoint(Vector3 position, Vector3 normalPosition, Vector3 oppositeNormalPosition, Vector3 direction)
{
    public Vector3 position = position;
    public Vector3 normalPosition = normalPosition;
    public Vector3 oppositeNormalPosition = oppositeNormalPosition;
    public Vector3 direction = direction;

    /// <summary>Level, across the road.</summary>
    public readonly Vector3 Right => Vector3.Cross(Vector3.UnitY, direction);

    /// <summary>How far a place is to the right of the road's middle, metres.</summary>
    public readonly float SideOf(Vector3 place) => Vector3.Dot(place - position, Right);

    public readonly Vector3 On(LaneType lane) => lane switch
    {
        LaneType.Left => oppositeNormalPosition,
        LaneType.Right => normalPosition,
        _ => position,
    };
}
