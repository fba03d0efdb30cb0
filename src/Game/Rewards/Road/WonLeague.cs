namespace Kerbstorm;

/// <summary>
/// A new level opens a league and brings a boss's invitation, but only when the whole gain has been played. Until then
/// it waits in the store.
/// </summary>
public static class WonLeague
{
    const string Key = "LevelOfWonLeague";

    /// <summary>One that still waits cannot wait any longer.</summary>
    public static void Note(int reachedLevel)
    {
        Record();
        SaveSystem.SetInt(Key, reachedLevel);
    }

    public static void Record()
    {
        if (!SaveSystem.HasKey(Key))
            return;
        RegimeProfile.SaveLeagueWinned(SaveSystem.GetInt(Key));
        SaveSystem.DeleteKey(Key);
    }
}
