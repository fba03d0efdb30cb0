namespace Kerbstorm;

/// <summary>Lets a card or tile give way a little while it is held. Whatever else scaled it, it comes back to its size.</summary>
public sealed class Yielding : Component
{
    const float HeldSize = .96f, GrowthPerSecond = 1;

    protected override void OnFrame()
    {
        float now = Element.Scale.X;
        float step = GrowthPerSecond * Time.RealDelta;
        Element.Scale = new(Math.Clamp(Element.IsHeld ? HeldSize : 1, now - step, now + step));
    }
}
