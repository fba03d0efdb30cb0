namespace Kerbstorm;

static class LoadingPages
{
    [Pages]
    static void Define()
    {
        Gallery.Add("Loading/Track", scene => ShowCard(scene, new()));
        Gallery.Add("Loading/Boss", scene => ShowCard(scene, new() { Boss = true }));
        Gallery.Add("Loading/FirstBoss", scene => ShowCard(scene, new() { Boss = true }, () => RaceSettings.selectedLeague = GameData.GetLeagues().BossLeagues[0]));
        Gallery.Add("Loading/Series", scene => ShowCard(scene, new(), () =>
        {
            RaceSettings.selectedLootInfo.tracks = RaceSettings.GetFirstTracksOfLeagues(RaceSettings.selectedLeague, 3);
            WorldLoading.raceLoadingInfo!.currentLap = 2;
        }));
        Gallery.Add("Loading/Tutorial", scene => ShowCard(scene, new(), () => RaceSettings.IsTutorial = true));
    }

    static void ShowCard(SceneObject scene, QuickRace race, Action? prepare = null)
    {
        race.Fill();
        prepare?.Invoke();
        scene.Add(new LoadingScreenUI()).ShowProgress(.63f);
    }
}
