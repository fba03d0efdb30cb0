namespace Kerbstorm;

/// <summary>Coins from a sponsor.</summary>
public sealed class CoinGiftMessageBox : GiftBox
{
    public const string Path = "Popups/NotifyPopups/CoinGiftMessageBox";
    const string DoublingEvent = "X2(SponsorGift)";

    public int coinAmout;

    public CoinGiftMessageBox() : base("CoinGift_Title")
    {
        claimButton.Pressed = OnPressedCollectCoinGiftButton;
        doubleButton.Pressed = CollectDoubleCoinGiftButton;
    }

    public void SetCoinGiftMessageBox(int amount)
    {
        TakesPresses = true;
        coinAmout = amount;
        ShowCoins(amount);
    }

    public void OnPressedCollectCoinGiftButton()
    {
        FirebaseAnalyticController.ResourceChange("coin", coinAmout, PlayerProfile.Coin + coinAmout, "daily");
        Grant(coinAmout);
        LetCoinsFly();
    }

    public void CollectDoubleCoinGiftButton()
    {
        if (RefuseWithoutBreak())
            return;
        AnalyticController.AdClick(DoublingEvent);
        ShowBreak(DoublingEvent, coinAmout * 2, () =>
        {
            Grant(coinAmout * 2);
            CountUpTo(coinAmout * 2);
            After(Motion.Count, LetCoinsFly);
        });
    }

    void Grant(int coins)
    {
        TakesPresses = false;
        PlayerProfile.Coin += coins;
        AnalyticController.GaEarnedCoinFromSponsorCoin(coinAmout);
    }
}
