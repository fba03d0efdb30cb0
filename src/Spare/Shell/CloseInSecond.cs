namespace Kerbstorm;

/// <summary>Hides its object three seconds after it was shown.</summary>
public sealed class CloseInSecond : Component
{
    const float Seconds = 3;

    protected override void OnShown() => Run(HideLater());

    IEnumerator<Wait> HideLater()
    {
        yield return Seconds;
        Object.Active = false;
    }
}
