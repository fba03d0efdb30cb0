namespace Kerbstorm;

/// <summary>Shows an element elsewhere for as long as it is in view itself.</summary>
public class TutorialBoxesMask(Element mask) : Component
{
    protected override void OnShown() => mask.Active = true;
    protected override void OnHidden() => mask.Active = false;
}
