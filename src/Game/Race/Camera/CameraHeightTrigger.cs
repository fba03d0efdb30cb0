namespace Kerbstorm;

/// <summary>A stretch of track with its own camera height.</summary>
public class CameraHeightTrigger : Component
{
    public float regionHeight;
    public float defaultHeight;
}
