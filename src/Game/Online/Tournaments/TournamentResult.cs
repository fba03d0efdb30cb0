namespace Kerbstorm;

/// <summary>What a place in a tournament pays. A new one pays nothing.</summary>
public sealed class TournamentResult
{
    public int coinAmount, lootAmount;
    public string lootType = "";
    public int diamondAmount;

    public bool PaysAnything => coinAmount > 0 || lootAmount > 0 || diamondAmount > 0;

    public Prize AsPrize() => new()
    {
        coinAmount = coinAmount,
        diamoundAmount = diamondAmount,
        lootAmount = lootAmount,
        lootType = lootAmount > 0 ? lootType : "",
    };

    public static TournamentResult Of(Prize? prize) => prize == null ? new()
        : new() { coinAmount = prize.coinAmount, diamondAmount = prize.diamoundAmount, lootAmount = prize.lootAmount, lootType = prize.lootType };
}
