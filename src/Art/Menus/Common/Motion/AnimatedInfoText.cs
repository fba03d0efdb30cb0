namespace Kerbstorm;

/// <summary>Lets its element bob up and down.</summary>
public class AnimatedInfoText : Component
{
    public float distance;

    Vector2 rest;

    protected override void OnCreated() => rest = Element.Offset;

    protected override void OnShown()
    {
        Element.Offset = rest; // or it would climb a little each time it is shown
        Element.SlideTo(rest - new Vector2(0, distance), 0.3f).BackAndForth();
    }

    protected override void OnDestroyed() => Tween.StopAll(Element);
}
