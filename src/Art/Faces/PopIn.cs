namespace Kerbstorm;

/// <summary>Lets its element grow into view each time it is shown.</summary>
public sealed class PopIn : Component
{
    protected override void OnShown()
    {
        Element.Scale = new(.86f);
        Element.ScaleTo(1, Motion.PopupIn).Ease(Ease.OutBack).RealTime();
    }
}
