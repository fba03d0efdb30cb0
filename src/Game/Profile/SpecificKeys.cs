namespace Kerbstorm;

/// <summary>Keys under which the saved copy holds whole lists, each packed into one text (see <see cref="CloudZip"/>).</summary>
public static class SpecificKeys
{
    public const string
        CarsSpecificKey = "*C",
        BoostersSpecificKey = "*B",
        LootsSpecificKey = "*L",
        TutorialSpecificKey = "*T",
        MissionSpecificKey = "*M",
        StarLootSpecificKey = "*SL",
        Prize = "*P", // placed by the service, and no packed list
        WatchAndWinKey = "*WW",
        DailyRewardKey = "*DR",
        DailyCoin = "*DC",
        DailyLoot = "*DL";

    public static bool IsPacked(string key) => key.StartsWith('*');
}
