namespace Kerbstorm;

/// <summary>Facts by which the maker of a game learns what its advertising brought. They go to the same record.</summary>
public static partial class AppFlyerController
{
    public static void LevelAchievedEvent(int level, string regimeId) => EventRecord.Add("level_achieved", ("level", level), ("regime", regimeId));
}
