namespace Kerbstorm;

/// <summary>
/// Things worth looking at, by name: <c>./tool look NAME</c> photographs them. Each shows itself in an empty scene.
/// Names with a slash belong together.
/// </summary>
public static partial class Gallery
{
    static readonly SortedDictionary<string, Action<SceneObject>> things = new(StringComparer.Ordinal);

    public static IEnumerable<string> Names => things.Keys;

    /// <param name="show">Puts the thing into the scene that it is given.</param>
    public static void Add(string name, Action<SceneObject> show) => things[name] = show;

    public static void Show(string name, SceneObject scene) => things[name](scene);
}
