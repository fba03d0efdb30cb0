namespace Kerbstorm;

/// <summary>The car seen ahead.</summary>
public struct SensorInfo(LaneType laneType, float distance, Actor? opponent)
{
    public LaneType LaneType = laneType;
    public float distance = distance;
    public Actor? opponent = opponent;

    public void Set(LaneType laneType, float distance, Actor? opponent) => this = new(laneType, distance, opponent);
}
