namespace Kerbstorm;

static class TransitScenes
{
    public static void Define()
    {
        Scenes.Define(IntersitialScene.SceneName, scene => scene.Add(new IntersitialScene()));
        Scenes.Define(MemoryScene.SceneName, scene => scene.Add(new MemoryScene()));
        Scenes.Define(SkipScene.SceneName, scene => scene.Add(new SkipScene()));
    }
}
