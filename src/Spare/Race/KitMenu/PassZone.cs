namespace Kerbstorm;

/// <summary>Marks a stretch of track as good for overtaking.</summary>
public class PassZone : Component
{
    public bool m_extraAccelaration;
    public float m_PathEdgeDistance;

    public bool ExtraAccelaration => m_extraAccelaration;
    public float PathEdgeDistance => m_PathEdgeDistance;
}
