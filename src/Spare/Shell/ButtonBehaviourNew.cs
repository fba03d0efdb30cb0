namespace Kerbstorm;

/// <summary>One pulse of its element.</summary>
public sealed class ButtonBehaviourNew : Component
{
    public float scaleValue = 1.15f;

    public void OnPressedButton()
    {
        Element.Scale = Vector2.One;
        Element.ScaleTo(scaleValue, .25f).Ease(Ease.Linear).BackAndForth(2);
    }
}
