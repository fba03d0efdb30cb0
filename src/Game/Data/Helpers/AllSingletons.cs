namespace Kerbstorm;

/// <summary>Every object that carried a service, so that all of them can be ended together.</summary>
public static class AllSingletons
{
    static readonly List<SceneObject> objects = [];

    static AllSingletons() => Statics.EmptiedBy(objects.Clear);

    public static void Add(SceneObject carrier) => objects.Add(carrier);
    public static void DestroyAllSingleton() { foreach (var carrier in objects.ToArray()) carrier.Destroy(); }
}
