namespace Kerbstorm;

/// <summary>How the drivers of a regime drive. Speeds in km/h.</summary>
public class AiConfig
{
    public float MaxSpeed;
    public float MinSpeed;
    public float AccelSensitivity;
    public float BrakeSensitivity;
    public float ReverceWaitTime;
    public float ReverceTime;
    public float BetweenReverceTimeForReset;
    public float OffsetToFirstTargetPoint;
    public float SpeedFactorToFirstTargetPoint;
    public float OffsetToSecondTargetPoint;
    public float SpeedFactorToSecondTargetPoint;
    public float LookAngleSppedFactor;
    public float SetSteerAngleSensitivity;
}
