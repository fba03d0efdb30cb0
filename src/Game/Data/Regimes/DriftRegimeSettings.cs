namespace Kerbstorm;

/// <summary>Racing sideways, and what it scores.</summary>
public class DriftRegimeSettings : RegimeSettings
{
    public float m_WaitDriftTime;
    public float m_WaitEndDriftTime;
    public float m_MinAngle;
    public float m_MaxAngle;
    public float m_MinSpeed;
    public float m_ScorePerMeter;
    public int m_MaxMultiplier;
    public float m_MinScoreForIncMultiplier;
    public float m_MoneyForDriftMultiplier;
}
