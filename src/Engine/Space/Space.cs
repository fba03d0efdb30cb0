namespace Engine;

/// <summary>
/// A world of its own: its light and air, and everything below it. A camera shows the space it stands in and nothing of
/// any other; so a car on a card and a race can stand at the same place. What is in no space belongs to the first one.
/// </summary>
public class Space : Actor
{
    public Surroundings Surroundings { get; set; } = new();

    public static Space? Around(SceneObject thing) => thing.Above<Space>() ?? Scenes.Find<Space>();
}
