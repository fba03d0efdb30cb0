namespace Kerbstorm;

/// <summary>For a painted shadow: it is there only while no real ones are drawn.</summary>
public class HideObjectIfShadowsEnabled : Component
{
    protected override void OnCreated()
    {
        GameOptions.OnQualityChanged += Apply;
        Apply();
    }

    protected override void OnDestroyed() => GameOptions.OnQualityChanged -= Apply;

    void Apply() => Object.Active = !Device.DrawsShadows;
}
