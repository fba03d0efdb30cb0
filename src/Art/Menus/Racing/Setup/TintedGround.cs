namespace Kerbstorm;

/// <summary>A <see cref="TintedField"/> that changes its light softly.</summary>
public sealed class TintedGround : Element
{
    SKColor? light;

    public void LightUp(SKColor colour)
    {
        if (light == colour)
            return;
        var before = Children;
        var field = Add(new TintedField(colour));
        if (light != null)
            field.Opacity = 0;
        light = colour;
        field.FadeTo(1, Motion.Screen).RealTime().OnDone(() =>
        {
            foreach (var old in before)
                old.Destroy();
        });
    }

    protected override void OnHidden()
    {
        DestroyChildren();
        light = null;
    }
}
