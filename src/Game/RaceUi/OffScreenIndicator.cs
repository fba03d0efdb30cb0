namespace Kerbstorm;

/// <summary>An arrow towards something that comes up on the track.</summary>
public class OffScreenIndicator : Element
{
    public Picture? ForegroundSprite;
    public Actor? Target;
    public bool ShowIfBehind;
    public float ProgressDistance;
}
