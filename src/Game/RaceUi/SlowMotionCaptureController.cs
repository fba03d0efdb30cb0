namespace Kerbstorm;

/// <summary>The photo finish.</summary>
public class SlowMotionCaptureController : Component
{
}
