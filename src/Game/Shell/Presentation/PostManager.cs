namespace Kerbstorm;

/// <summary>Gives the camera of a race the profile of its scene, unless the device is too small for that.</summary>
public sealed class PostManager(Camera camera) : Component
{
    const float NearPlane = 1.5f, StuntFarPlane = 1500;
    const int LeastMegabytes = 2000;

    public int SystemMemory { get; init; } = Device.MemoryInMegabytes;

    protected override void OnStarted() => Run(TakeProfile());

    IEnumerator<Wait> TakeProfile()
    {
        yield return .1f;
        while (GameController.Instance?.sceneProfile == null)
            yield return Wait.Frame;
        camera.Near = NearPlane;
        if (GameController.Instance.isStunt) // elsewhere the far plane stays: the scenery is built for it
            camera.Far = StuntFarPlane;
        Log.Debug($"System memory: {SystemMemory} MB");
        if (SystemMemory >= LeastMegabytes)
            Copy(GameController.Instance.sceneProfile, MobilePostProcessing.Of(camera));
    }

    static void Copy(MobilePostProcessProfile profile, MobilePostProcessing effect)
    {
        effect.Bloom = profile.bloom;
        effect.BloomAmount = profile.bloomAmount;
        effect.BloomDiffuse = profile.bloomDiffuse;
        effect.BloomThreshold = profile.bloomThresold;
        effect.SourceLut = profile.sourceLut;
        effect.Contrast = profile.c_Contrast;
        effect.Brightness = profile.c_Brightness;
        effect.Saturation = profile.c_Saturation;
        effect.Exposure = profile.c_Exposure;
        effect.Gamma = profile.c_Gamma;
        effect.Enabled = true;
    }
}
