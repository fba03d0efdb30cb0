namespace Kerbstorm;

/// <summary>Stakes offered from that many coins on; the first is the usual one.</summary>
public class PBA
{
    public int playerCoin;
    public int[] betAmounts = [];
}
