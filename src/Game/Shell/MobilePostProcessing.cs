namespace Kerbstorm;

/// <summary>Switches for the effects of the camera on which it sits.</summary>
public class MobilePostProcessing : Component
{
    const float Fringes = .6f, DarkCorners = .55f;

    static readonly Vector3 Ember = new(.45f, .02f, .08f);

    /// <summary>None while no camera looks into the window.</summary>
    public static MobilePostProcessing? OfMainCamera =>
        Camera.Main is { } camera ? camera.Below<MobilePostProcessing>() ?? camera.Attach(new MobilePostProcessing()) : null;

    public bool ChromaticAberration { get => Effects.Fringes > 0; set => Effects.Fringes = value ? Fringes : 0; }
    public bool Vignette { get => Effects.Vignette > 0; set => (Effects.Vignette, Effects.VignetteColour) = value ? (DarkCorners, Ember) : default; }

    ScreenEffects Effects => ((Camera)Object).Effects;
}
