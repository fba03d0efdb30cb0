namespace Kerbstorm;

/// <summary>What the player chose for a league race, and the race made of it.</summary>
public static partial class RaceSetupSettings
{
    static RaceSetupSettings() => Statics.EmptiedBy(() =>
    {
        (selectedRegime, selectedTracks, racerCount, selectedCarId, selectedAbilityIds) = (null!, [], 0, "", []);
        (polePosition, acceptedRace, raceMode) = (0, false, default);
    });

    /// <summary>Key under which the boosters used last are stored.</summary>
    public const string UsedBoosterAtLeagues = "UsedBoosterAtLeagues";

    public static RegimeSettings selectedRegime = null!;
    /// <summary>With the laps of each.</summary>
    public static List<SeriazablePair<TrackPreset, int>> selectedTracks = [];
    /// <summary>With the player.</summary>
    public static int racerCount;
    public static string selectedCarId = "";
    /// <summary>In the order of their slots.</summary>
    public static List<string> selectedAbilityIds = [];
    public static int polePosition;
    /// <summary>A newly prepared race, not one resumed.</summary>
    public static bool acceptedRace;
    public static RaceMode raceMode;

    public static RaceInfo GetSelectedLoot() => throw new NotImplementedException();
    public static bool IsBasicEnemies(RaceInfo? raceInfo) => throw new NotImplementedException();
    public static void AssignPollPositions(List<Racer> racers) => throw new NotImplementedException();
    public static void AssignPolePositionsAccepted(int playerPole, List<Racer> opponentRaces) => throw new NotImplementedException();
    public static RaceInfo GetTutorialRaceInfo() => throw new NotImplementedException();
    public static void SaveUsedBoosters(List<string> boosterIds) => throw new NotImplementedException();
    public static string[] GetUsedBoosters() => throw new NotImplementedException();
    public static SortedDictionary<int, List<int>> GetStackGainAmount(int currentPolePositionOfPlayer, int playerCoin) => throw new NotImplementedException();
    public static RaceSetupSettingsData GetRaceSetupSettingsCurrent() => throw new NotImplementedException();
}
