namespace Kerbstorm;

/// <summary>Which gifts for sponsor breaks the player has taken.</summary>
public static partial class WatchAndWinProfile
{
    const string SlotGiven = "GivenTimeWatchAndWinReward";

    public static bool IsClaimable() =>
        Enumerable.Range(0, GameData.GetDefaultWatchAndWinDatas().dailyRewardDatas.Count).Any(slot => !Preferences.Flag(slot + SlotGiven));
}
