namespace Kerbstorm;

/// <summary>What the camera of a race can do to its picture.</summary>
static class LensPages
{
    [Pages]
    static void Define()
    {
        AddLens("Profile", _ => { });
        AddLens("Blur", lens => lens.Blur = true);
        AddLens("Grey", lens => lens.Saturation = -1);
        AddLens("Bloom", lens =>
        {
            lens.Bloom = true;
            lens.Color = new(1, .8f, .6f);
            lens.Sharpness = 1;
        });
        AddLens("Bent", lens =>
        {
            lens.ChromaticAberration = true;
            lens.FishEyeDistortion = .8f;
            lens.GlitchAmount = .3f;
            lens.Vignette = true;
        });
        AddLens("Masked", lens =>
        {
            using var mask = SKSurface.Create(new SKImageInfo(2, 2));
            mask.Canvas.Clear(SKColors.Black);
            mask.Canvas.DrawRect(0, 0, 2, 1, Brush.Fill(SKColors.White));
            lens.BlurMask = mask.Snapshot();
            lens.Blur = true;
        });
    }

    static void AddLens(string name, Action<MobilePostProcessing> set) => Gallery.Add($"Lens/{name}", scene =>
    {
        StartScene.AddServices(scene);
        new QuickRace().Run(secondsAfterStart: 3);
        set(MobilePostProcessing.OfMainCamera!);
    });
}
