namespace Kerbstorm;

/// <summary>When the shop speaks up by itself.</summary>
public static partial class ShopProfile
{
    /// <summary>The car that comes with the starter pack.</summary>
    public const string StarterCarId = "s_30";
    const string StarterPack = "Starter";
    const int RacesBeforeOffer = 3, LevelOfRating = 3;

    static ShopProfile() => Statics.EmptiedBy(() => messageGived = false);

    /// <summary>The starter pack was offered in this run.</summary>
    public static bool messageGived { get; set; }

    public static void SendStartPackNotify(Action? succes = null, Action? failed = null)
    {
        bool isDue = !messageGived && !NotifyController.messages.Exists(message => message is ShopCheapoppoutinityMessage)
            && PlayerProfile.RaceCount >= RacesBeforeOffer && !PlayerProfile.GetPlayerCarData(StarterCarId).isCollected;
        if (!isDue || AppPurchaseController.ShopPacks.Find(pack => pack.packName == StarterPack) is not { } starter)
        {
            failed.SafeInvoke();
            return;
        }
        NotifyController.PlayerProfileEventListener(new ShopCheapoppoutinityMessage { Pack = starter }, true);
        messageGived = true;
        succes.SafeInvoke();
    }

    public static void SendRateUsPopup(Action? successfull = null, Action? failed = null)
    {
        if (GameData.StreetLevel < LevelOfRating || PlayerProfile.IsShowedAppRateMessageEvent)
        {
            failed.SafeInvoke();
            return;
        }
        NotifyController.PlayerProfileEventListener(new AppRateMessageEvent(), true);
        successfull.SafeInvoke();
    }
}
