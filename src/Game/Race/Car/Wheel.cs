namespace Kerbstorm;

/// <summary>One wheel of a car: what rolls, what is seen, and how much it slips.</summary>
public class Wheel
{
    public WheelCollider WheelCollider = null!;
    public Actor? WheelView;
    /// <summary>From this slip on it smokes and leaves marks.</summary>
    public float SlipForGenerateParticle;
    public Vector3 TrailOffset;
    public float CurrentForwardSleep;
    public float CurrentSidewaysSleep;
    public bool StopEmitFX;
    public WheelHit Hit;
    public bool isWheelGrounded;
    public Vector3 HitPoint;

    public float CurrentMaxSlip => Math.Max(CurrentForwardSleep, CurrentSidewaysSleep);
    public WheelHit GetHit => Hit;
    public PG_WheelCollider PG_WheelCollider => throw new NotImplementedException();

    public void UpdateVisual(bool carIsVisible) => throw new NotImplementedException();
    public void ContinousSmoke(bool isGoing, bool carIsVisible) => throw new NotImplementedException();
}
