namespace Kerbstorm;

/// <summary>How the picture of a race is finished.</summary>
public sealed class MobilePostProcessProfile
{
    public bool bloom;
    public float bloomAmount = .75f, bloomDiffuse = .75f, bloomThresold = .2f;
    public SKImage? sourceLut;
    public float c_Contrast = .013f, c_Brightness = .01f, c_Saturation = .08f, c_Exposure = -.04f, c_Gamma = .08f;
}
