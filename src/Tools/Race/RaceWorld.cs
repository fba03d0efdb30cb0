namespace Tools;

static class RaceWorld
{
    /// <summary>An empty store and a new world, in which rivals know the perfect launch.</summary>
    public static void Begin(int seed)
    {
        Preferences.Open(null);
        Host.Start();
        Scenes.Keep(new SceneObject("What the start-up would bring") { Components = [new SoundController(), new AdvertisementController()] });
        Preferences.Set(PositioningCar.FirstLapKey, true);
        Dice.Seed(seed);
    }
}
