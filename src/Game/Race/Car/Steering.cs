namespace Kerbstorm;

/// <summary>The arithmetic of turning. Angles are degrees, positive from forward to the right.</summary>
public static class Steering
{
    /// <summary>0 when a vector has no length. The arc cosine would be too coarse near 0.</summary>
    public static float Angle(Vector3 a, Vector3 b) => float.RadiansToDegrees(MathF.Atan2(Vector3.Cross(a, b).Length(), Vector3.Dot(a, b) + 0f));

    public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) =>
        Vector3.Dot(Vector3.Cross(from, to), axis) < 0 ? -Angle(from, to) : Angle(from, to);

    public static float MoveTowards(float value, float target, float mostChange) => Math.Clamp(target, value - mostChange, value + mostChange);
}
