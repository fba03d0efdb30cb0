namespace Kerbstorm;

/// <summary>Holds the state of the VIP subscription, from one start of the game to the next.</summary>
public sealed partial class VipSubscriptionController : SceneObject
{
    const int LevelOfOffer = 3, DaysOfMonth = 30;

    bool showedVipSubscriptionMessageEvent;

    public static VipSubscriptionController Instance
    {
        get
        {
            if (Scenes.Find<VipSubscriptionController>() == null)
                CreateVipSubscriptionController();
            return Scenes.Find<VipSubscriptionController>()!;
        }
    }

    public bool IsVip { get; set; }

    public static void CreateVipSubscriptionController()
    {
        Scenes.Find<VipSubscriptionController>()?.Destroy();
        Scenes.Keep(new VipSubscriptionController());
    }

    /// <summary>Queues the gifts that are due to a VIP; anybody else is asked once in a run to become one.</summary>
    public void StartSubscriptionEvents(Action? completedCheck)
    {
        if (IsVip)
            QueueGifts();
        else
            QueueOffer();
        completedCheck.SafeInvoke();
    }

    void QueueOffer()
    {
        if (!showedVipSubscriptionMessageEvent && GameData.StreetLevel >= LevelOfOffer)
            NotifyController.PlayerProfileEventListener(new VipChanceMessageEvent(), true);
        showedVipSubscriptionMessageEvent = true;
    }

    static void QueueGifts()
    {
        if (Clock.TryRead(PlayerProfile.GetLastVipDate, out var day) && day.AddDays(1) <= Clock.Now)
            NotifyController.PlayerProfileEventListener(new GiveVipRewardMessageEvent { givenTimeVip = Clock.Write(Clock.Now) }, true);
        if (Clock.TryRead(PlayerProfile.GetVipCycle, out var month) && month.AddDays(DaysOfMonth) is var next && next <= Clock.Now)
            NotifyController.PlayerProfileEventListener(new GiveMonthlyVipMessageEvent { vipCycleNumber = Clock.Write(next) }, true);
    }
}
