namespace Kerbstorm;

/// <summary>The question that stands where a payment would be.</summary>
public static partial class AppPurchaseController
{
    /// <summary>The question is open.</summary>
    public static bool InPurhcase { get; private set; }

    /// <summary>With the pack's id, after the grant.</summary>
    public static Action<string>? OnPurchaseSuccesfull { get; set; }
    /// <summary>The player declined, or nothing could be granted.</summary>
    public static Action? PurchaseFailed { get; set; }

    public static void BuyVIPPack(Pack pack) => BuyProduct(pack.packid);

    /// <summary>Answers exactly once through one of the two events, never inside this call.</summary>
    public static void BuyProduct(string? packId)
    {
        if (InPurhcase)
            return;
        InPurhcase = true;
        if (FindPack(packId) is { } pack)
            Scenes.Current.Add(new PurchaseQuestion(pack, isTaken => Answer(isTaken ? packId : null)));
        else
            Answers.Post(() => Answer(null));
    }

    /// <summary>Listens for the next answer alone, and tells whether the pack was granted.</summary>
    public static void WhenAnswered(Action<bool> answered)
    {
        OnPurchaseSuccesfull += Granted;
        PurchaseFailed += Refused;

        void Granted(string packId) => Tell(true);
        void Refused() => Tell(false);
        void Tell(bool isGranted)
        {
            OnPurchaseSuccesfull -= Granted;
            PurchaseFailed -= Refused;
            answered(isGranted);
        }
    }

    static void Answer(string? takenId)
    {
        InPurhcase = false;
        if (takenId == null || FindPack(takenId) is not { } pack || !Purse.Covers(pack) || !GivePlayerToProduct(takenId))
        {
            PurchaseFailed.SafeInvoke();
            return;
        }
        Purse.Pay(pack);
        PlayerProfile.IsAnyConsumbalePurchased = true;
        OnPurchaseSuccesfull?.Invoke(takenId);
    }
}
