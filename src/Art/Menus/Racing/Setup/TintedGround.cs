namespace Kerbstorm;

/// <summary>A <see cref="TintedField"/> that changes its light softly.</summary>
public sealed class TintedGround : Element
{
    const float Lag = .05f; // it is not painted in the same frame as what it lights

    SKColor? light;

    /// <summary>What lies there before the first light.</summary>
    public Picture? Opening { get; set; }

    public void LightUp(SKColor colour)
    {
        if (light == colour)
            return;
        var before = Children.IsEmpty ? [Add(Ground(Opening))] : Children;
        var field = Add(Ground(new TintedField(colour)));
        field.Opacity = 0;
        light = colour;
        field.FadeTo(1, Motion.Screen).Delay(Lag).RealTime().OnDone(() =>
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

    static Element Ground(Picture? picture) => new Backdrop { Children = [new Image(picture)] };
}
