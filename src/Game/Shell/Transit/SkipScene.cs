namespace Kerbstorm;

/// <summary>A quiet second, and then the game begins anew.</summary>
public sealed class SkipScene : Element
{
    public const string SceneName = "DestroyScene";

    public SkipScene() => Add(new Field());

    protected override void OnStarted() => After(1, Scenes.Restart);
}
