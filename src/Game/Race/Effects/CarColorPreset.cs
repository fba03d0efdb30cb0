namespace Kerbstorm;

/// <summary>Paint of a coloured part: tint and gloss.</summary>
public struct CarColorPreset
{
    public SKColor m_Color;
    public float m_Smoothness;

    public readonly SKColor Color => m_Color;
    public readonly float Smoothness => m_Smoothness;
}
