namespace Kerbstorm;

/// <summary>Holds the state of the VIP subscription, from one start of the game to the next.</summary>
public sealed partial class VipSubscriptionController : SceneObject
{
    public static void CreateVipSubscriptionController()
    {
        Scenes.Find<VipSubscriptionController>()?.Destroy();
        Scenes.Keep(new VipSubscriptionController());
    }
}
