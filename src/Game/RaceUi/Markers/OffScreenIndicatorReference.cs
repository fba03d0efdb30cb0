namespace Kerbstorm;

/// <summary>On a hazard: takes its arrow away when the hazard goes.</summary>
public class OffScreenIndicatorReference : Component
{
    public OffScreenIndicator? Indicator;

    protected override void OnHidden() => Indicator?.Destroy();
}
