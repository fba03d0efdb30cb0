namespace Kerbstorm;

/// <summary>The chests of a slot, whatever else it holds.</summary>
public sealed class RewardChestUi : RewardUi
{
    public override void SetRewardUi(DailyRewardData slot) => Show(new() { chests = slot.chests });
}
