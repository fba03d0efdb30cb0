namespace Kerbstorm;

/// <summary>Set-up of one wheel, spring, damper and friction as shares of their range.</summary>
public struct PG_WheelColliderConfig
{
    public bool IsFoldout;
    /// <summary>Off: applying it keeps only the two friction values.</summary>
    public bool IsFullConfig;
    public float Mass;
    public float Radius;
    public float WheelDampingRate;
    public float SuspensionDistance;
    public float ForceAppPointDistance;
    public Vector3 Center;
    public float Spring;
    public float Damper;
    public float TargetPoint;
    public float ForwardFriction;
    public float SidewaysFriction;
}
