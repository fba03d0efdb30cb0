using System.Reflection;

namespace Kerbstorm;

/// <summary>
/// Things worth looking at, by name: <c>./tool look NAME</c> photographs them. Each shows itself in an empty scene.
/// Names with a slash belong together. Pages are added by the methods that are marked with <see cref="PagesAttribute"/>.
/// </summary>
public static class Gallery
{
    const BindingFlags StaticMethods = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly SortedDictionary<string, Action<SceneObject>> pages = new(StringComparer.Ordinal);

    static Gallery()
    {
        var methods = typeof(Gallery).Assembly.GetTypes().SelectMany(type => type.GetMethods(StaticMethods));
        foreach (var method in methods.Where(method => method.IsDefined(typeof(PagesAttribute))))
            method.Invoke(null, null);
    }

    public static IEnumerable<string> Names => pages.Keys;

    /// <summary>The page of that name, or all pages of that group.</summary>
    public static IEnumerable<string> Below(string name) =>
        Names.Where(known => known == name || known.StartsWith(name + "/", StringComparison.Ordinal));

    /// <param name="show">Puts the thing into the scene that it is given.</param>
    public static void Add(string name, Action<SceneObject> show) => pages.Add(name, show);

    /// <summary>Begins a new game in memory, with a hand-driven clock, and shows the page in it.</summary>
    public static void Open(string name, Language language)
    {
        Clock.DriveByHand();
        Session.Open(null);
        Dice.Seed(1);
        Host.Start();
        Texts.Language = language;
        Device.LanguageCode = language.Code; // a first start takes that of the system
        Show(name, Scenes.Current);
    }

    public static void Show(string name, SceneObject scene) => pages[name](scene);
}
