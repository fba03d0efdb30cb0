namespace Tools;

/// <summary>Finds things on the screen the way a script names them.</summary>
static class Sight
{
    /// <param name="name">Of an object, a class or a scene, or the text of a label or button. "Laps.More" is the "More" that is a child of "Laps".</param>
    /// <returns>The front one; one that the pointer can reach goes before one that is covered.</returns>
    public static SceneObject? Find(string name)
    {
        var found = Scenes.FindAll<SceneObject>().FindAll(thing =>
            thing.Name == name || $"{thing.Parent?.Name}.{thing.Name}" == name || thing.GetType().Name == name
            || name.Equals(TextOf(thing), StringComparison.OrdinalIgnoreCase));
        return found.FindLast(thing => thing.Above<Pressable>() is { } button && Pointer.Reaches(button)) ?? found.LastOrDefault();
    }

    /// <summary>All that can be read now, for telling where something went wrong.</summary>
    public static string Words => $"{Scenes.Current.Name}: " + string.Join(" | ", Scenes.FindAll<Element>().Select(TextOf).Where(text => text != ""));

    static string TextOf(SceneObject thing) => thing switch { Label label => label.Text, Button button => button.Text, _ => "" };
}
