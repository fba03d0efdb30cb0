namespace Kerbstorm;

/// <summary>Brings the facts about the player up to date when its scene starts.</summary>
public sealed class UserPropertySender : Component
{
    protected override void OnStarted() => FirebaseAnalyticController.SendUserProperties();
}
