namespace Kerbstorm;

/// <summary>The diamonds of a slot, whatever else it holds.</summary>
public sealed class RewardDiamondUi : RewardUi
{
    public override void SetRewardUi(DailyRewardData slot) => Show(new() { diamond = slot.diamond });
}
