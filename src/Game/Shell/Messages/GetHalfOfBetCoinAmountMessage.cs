namespace Kerbstorm;

/// <summary>An offer to win back half of a lost stake.</summary>
public class GetHalfOfBetCoinAmountMessage : MessageEvent
{
    public int coinAmount;

    public override bool CanShow() => true;
}
