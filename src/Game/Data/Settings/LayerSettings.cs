namespace Kerbstorm;

/// <summary>Masks of physics layers.</summary>
public class LayerSettings
{
    public int m_RoadMask;
    public int m_BrakingGroundMask;

    public int RoadMask => m_RoadMask;
    /// <summary>Ground that slows cars down.</summary>
    public int BrakingGroundMask => m_BrakingGroundMask;
}
