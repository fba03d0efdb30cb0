namespace Kerbstorm;

/// <summary>What the selected league costs: coins, or diamonds for a boss. And what is offered to who has too few.</summary>
public static class EntryFee
{
    static LeagueData League => RaceSettings.selectedLeague;
    static int Diamonds => League.boss!.bossRaceDiamondAmount;

    public static bool IsCovered => League.isBoss ? PlayerProfile.Diamond >= Diamonds : PlayerProfile.Coin >= League.leagueFee;

    public static ShownPrice Price
    {
        get
        {
            if (League.isBoss)
                return ShownPrice.Diamonds(Diamonds);
            return League.leagueFee > 0 ? ShownPrice.Coins(League.leagueFee) : ShownPrice.None;
        }
    }

    public static void Pay()
    {
        if (League.isBoss)
            Handout.Diamonds(-Diamonds, "bossLeagueFee");
        else
            Handout.Coins(-League.leagueFee, "leagueFee");
    }

    public static void OfferWhatIsMissing()
    {
        if (League.isBoss)
            Shortfall.OfDiamonds();
        else
            Shortfall.OfCoins("BetCoin", "Race");
    }
}
