namespace Tools;

/// <summary>Finds things on the screen the way a script names them.</summary>
static class Sight
{
    /// <param name="name">Of an object, a class or a scene, or a text that a label shows.</param>
    /// <returns>The front one; one that the pointer can reach goes before one that is covered.</returns>
    public static SceneObject? Find(string name)
    {
        var found = Scenes.FindAll<SceneObject>().FindAll(thing =>
            thing.Name == name || thing.GetType().Name == name || thing is Label label && label.Text.Equals(name, StringComparison.OrdinalIgnoreCase));
        return found.FindLast(thing => thing.Above<Pressable>() is { } button && Pointer.Reaches(button)) ?? found.LastOrDefault();
    }

    /// <summary>All that can be read now, for telling where something went wrong.</summary>
    public static string Words => $"{Scenes.Current.Name}: " + string.Join(" | ", Scenes.FindAll<Label>().Select(label => label.Text).Where(text => text != ""));
}
