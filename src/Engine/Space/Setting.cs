namespace Engine;

/// <summary>
/// Light and air, and everything below it. A camera shows the setting it stands in and nothing of any other; so a car on a
/// card and a race can stand at the same place. What stands in none belongs to the first one.
/// </summary>
public class Setting : Actor
{
    public Surroundings Surroundings { get; set; } = new();

    protected override void OnDestroyed() => Particles.Forget(this);

    public static Setting? Around(SceneObject thing) => thing.Above<Setting>() ?? Scenes.Find<Setting>();
}
