namespace Kerbstorm;

/// <summary>Stakes by what the player owns, and prizes by where he started.</summary>
public class CoinRatePreset : Asset
{
    public List<PBA> BetAmounts = [];
    public List<CM> coinRates = [];

    public Dictionary<int, int[]> GetStackAmounts() => BetAmounts.ToDictionary(bracket => bracket.playerCoin, bracket => bracket.betAmounts);

    /// <summary>Coins of a prize that is nothing but coins.</summary>
    public int GetLootCoinAmount(int playerCoin) =>
        (BetAmounts.OrderByDescending(bracket => bracket.betAmounts[0]).FirstOrDefault(bracket => bracket.playerCoin < playerCoin)
            ?? BetAmounts[0]).betAmounts[0];

    /// <summary>For each stake of the player's bracket the prizes of the first three places.</summary>
    public Dictionary<int, int[]> GetPoleGainAmount(int polePosition, int playerCoin)
    {
        var bracket = BetAmounts.OrderByDescending(bracket => bracket.playerCoin).FirstOrDefault(bracket => bracket.playerCoin <= playerCoin) ?? BetAmounts[0];
        var rates = RatesFrom(polePosition);
        return bracket.betAmounts.ToDictionary(stake => stake, stake =>
        {
            var prizes = new int[3];
            for (int place = 0; place < rates.Length; place++)
                prizes[place] = ToFive(rates[place] * stake);
            return prizes;
        });
    }

    /// <summary>The prize for the usual stake of the player's bracket; 0 behind the third place.</summary>
    public int GetGainAmounts(int startPosition, int finishPosition, int playerCoin) =>
        GetPoleGainAmount(startPosition, playerCoin).Values.First().GetSafe(finishPosition - 1);

    public float GetCoinCross(int polePosition, int targetPolePosition) => RatesFrom(polePosition)[targetPolePosition - 1];

    float[] RatesFrom(int polePosition) => coinRates.First(row => row.polePosition == polePosition).gainRateOfPoles;

    static int ToFive(float coins)
    {
        int whole = (int)coins, rest = whole % 5;
        return whole - rest + (rest >= 3 ? 5 : 0);
    }
}
