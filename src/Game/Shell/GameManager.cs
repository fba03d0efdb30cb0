namespace Kerbstorm;

public static class GameManager
{
    /// <summary>Launches the race that has been prepared, on the first of its tracks.</summary>
    public static void SetRaceLevel()
    {
        EndGameResultObserver.Reset();
        var race = RaceSettings.selectedLootInfo;
        race.CurrentTrack = RaceSetupSettings.selectedTracks[0];
        race.maxComboScore = race.tracks.Count * RaceInfo.ComboScoreOfATrack;
        WorldLoading.RegimeSettings = RaceSettings.selectedRegime;
        WorldLoading.LoadingTrack = race.CurrentTrack.key;
        WorldLoading.raceLoadingInfo = new(race.CurrentTrack.key.m_TrackName, race.completedRaceCount + 1);
        LoadingScreenUI.LoadScene(race.CurrentTrack.key.TrackSceneName, RaceSettings.selectedRegime.m_RegimeSceneName);
    }
}
