namespace Kerbstorm;

/// <summary>Shows something for a moment, so that all it needs is ready later: once in a run, and in every lesson.</summary>
public sealed class WarmUpController(SceneObject warmUpObject) : Component
{
    const float Seconds = 1.5f;

    public readonly SceneObject WarmUpObject = warmUpObject;
    public bool _IsTutorial;

    static WarmUpController() => Statics.EmptiedBy(() => _IsFirstSession = true);

    public static bool _IsFirstSession { get; private set; } = true;

    protected override void OnStarted()
    {
        if (!_IsFirstSession && !_IsTutorial)
        {
            WarmUpObject.Destroy();
            return;
        }
        WarmUpObject.Active = true;
        After(Seconds, WarmUpObject.Destroy);
        if (!_IsTutorial)
            _IsFirstSession = false;
    }
}
