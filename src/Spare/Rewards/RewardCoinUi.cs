namespace Kerbstorm;

/// <summary>The coins of a slot, whatever else it holds.</summary>
public sealed class RewardCoinUi : RewardUi
{
    public override void SetRewardUi(DailyRewardData slot) => Show(new() { coin = slot.coin });
}
