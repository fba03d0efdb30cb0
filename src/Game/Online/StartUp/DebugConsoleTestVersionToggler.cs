namespace Kerbstorm;

/// <summary>Shows what only testers should see, once the online service has said that this is a test build.</summary>
public sealed class DebugConsoleTestVersionToggler : Component
{
    public List<SceneObject> ConsoleObjects { get; init; } = [];

    protected override void OnShown() => SyncController.SyncSuccess += OnSyncSuccess;
    protected override void OnHidden() => SyncController.SyncSuccess -= OnSyncSuccess;
    protected override void OnCreated() => Show(false);

    public void OnSyncSuccess()
    {
        if (AppPurchaseController.TestVersion)
            Show(true);
        else
            Object.Destroy();
    }

    void Show(bool shown)
    {
        foreach (var part in ConsoleObjects)
            part.Active = shown;
    }
}
