namespace Kerbstorm;

static class LoadingPages
{
    [Pages]
    static void Define()
    {
        Gallery.Add("Loading/Track", scene => ShowCard(scene, new()));
        Gallery.Add("Loading/Boss", scene => ShowCard(scene, new() { Boss = true }));

        static void ShowCard(SceneObject scene, QuickRace race)
        {
            race.Fill();
            scene.Add(new LoadingScreenUI()).ShowProgress(.63f);
        }
    }
}
