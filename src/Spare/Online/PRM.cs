namespace Kerbstorm;

/// <summary>Keys of a note about a board.</summary>
public static class PRM
{
    public const string rewardCoinAmoun = "reward_coin_amount", rewardLootAmount = "reward_loot_amount";
}
