namespace Kerbstorm;

/// <summary>Every object that carried a service, so that all of them can be ended together.</summary>
public static class AllSingletons
{
    static readonly List<SceneObject> objects = [];

    static AllSingletons() => Statics.EmptiedBy(objects.Clear);

    public static void Add(SceneObject carrier)
    {
        objects.RemoveAll(known => !known.Alive); // each would keep its whole scene in memory
        objects.Add(carrier);
    }

    public static void DestroyAllSingleton()
    {
        foreach (var carrier in objects.ToArray())
            carrier.Destroy();
    }
}
