namespace Kerbstorm;

/// <summary>For what makes sense only on a phone.</summary>
public sealed class HideObjectForBuildStandalone : Component
{
    protected override void OnCreated()
    {
        if (!Device.IsPhone)
            Object.Active = false;
    }
}
