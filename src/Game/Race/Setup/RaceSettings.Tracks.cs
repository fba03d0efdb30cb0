namespace Kerbstorm;

static partial class RaceSettings
{
    public static Dictionary<int, int> GetRacersExperiences() => throw new NotImplementedException();
    public static List<string> GetLootsCars(int lootCount, int playerLevel, RegimeSettings regime) => throw new NotImplementedException();
    public static TrackPreset GetTrack(RegimeSettings regime) => throw new NotImplementedException();
    public static List<SeriazablePair<TrackPreset, int>> GetTracks(List<TrackPreset> leagueTracks, int trackCount, bool isFirstTrack) => throw new NotImplementedException();
    public static List<SeriazablePair<TrackPreset, int>> GetFirstTracksOfLeagues(LeagueData league, int count) => throw new NotImplementedException();
    public static RaceInfo GetRaceLoot(int assignedPlayerLoot, string assignedPlayerLootId) => throw new NotImplementedException();
    public static List<WeatherState> GetWeatherStateOfTracks(List<TrackPreset> tracks) => [];
}
