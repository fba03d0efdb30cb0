namespace Kerbstorm;

/// <summary>The effects of the camera on which it sits. Each group of values counts only while its switch is on.</summary>
public class MobilePostProcessing : Component
{
    public bool Blur;
    public float BlurAmount = .8f;
    /// <summary>White is blurred, black stays sharp. None: all is blurred.</summary>
    public SKImage? BlurMask;

    public bool Bloom;
    public Vector3 BloomColor = Vector3.One;
    public float BloomAmount = .75f, BloomDiffuse = .75f, BloomThreshold = .75f, BloomSoftness;

    public bool LUT = true;
    public float LutAmount = 1;
    public SKImage? SourceLut;

    public bool ImageFiltering = true;
    public Vector3 Color = Vector3.One;
    public float Contrast, Brightness, Saturation, Exposure, Gamma, Sharpness;

    public bool ChromaticAberration;
    public float Offset = .6f, FishEyeDistortion, GlitchAmount;

    public bool Distortion;
    public float LensDistortion;

    public bool Vignette;
    public Vector3 VignetteColor = new(.45f, .02f, .08f);
    public float VignetteAmount = .55f, VignetteSoftness = .5f;

    /// <summary>None while no camera looks into the window.</summary>
    public static MobilePostProcessing? OfMainCamera => Camera.Main is { } camera ? Of(camera) : null;

    public static MobilePostProcessing Of(Camera camera) =>
        camera.Below<MobilePostProcessing>() ?? camera.Attach(new MobilePostProcessing());

    protected override void OnLateFrame() => Apply();

    protected override void OnHidden() => Apply();

    void Apply()
    {
        var effects = ((Camera)Object).Effects;
        ApplySoftness(effects);
        ApplyColours(effects);
        ApplyLens(effects);
    }

    void ApplySoftness(ScreenEffects effects)
    {
        effects.Blur = While(Blur, BlurAmount);
        effects.BlurMask = BlurMask;
        effects.Bloom = While(Bloom, BloomAmount);
        effects.BloomColour = BloomColor;
        effects.BloomReach = BloomDiffuse;
        effects.BloomThreshold = BloomThreshold;
        effects.BloomKnee = BloomThreshold * BloomSoftness;
    }

    void ApplyColours(ScreenEffects effects)
    {
        effects.LookUp = Enabled && LUT ? SourceLut : null;
        effects.LookUpAmount = LutAmount;
        effects.Tint = Enabled && ImageFiltering ? Color : Vector3.One;
        effects.Contrast = While(ImageFiltering, Contrast);
        effects.Brightness = While(ImageFiltering, Brightness);
        effects.Saturation = While(ImageFiltering, Saturation);
        effects.Exposure = While(ImageFiltering, Exposure);
        effects.Gamma = While(ImageFiltering, Gamma);
        effects.Sharpness = While(ImageFiltering, MathF.Max(0, Sharpness));
    }

    void ApplyLens(ScreenEffects effects)
    {
        effects.Fringes = While(ChromaticAberration, Offset);
        effects.Glitch = While(ChromaticAberration, GlitchAmount);
        effects.Bulge = While(ChromaticAberration, FishEyeDistortion) + While(Distortion, LensDistortion);
        effects.Vignette = While(Vignette, VignetteAmount);
        effects.VignetteColour = VignetteColor;
        effects.VignetteSoftness = VignetteSoftness;
    }

    float While(bool isOn, float value) => Enabled && isOn ? value : 0;
}
