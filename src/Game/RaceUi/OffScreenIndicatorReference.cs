namespace Kerbstorm;

/// <summary>Leads from a thing on the track to its arrow.</summary>
public class OffScreenIndicatorReference : Component
{
    public OffScreenIndicator? Indicator;
}
