namespace Kerbstorm;

/// <summary>Tells of a press once for each element under the pointer that is not the named one.</summary>
public sealed class UiEventListener : Component
{
    public string listenedObjectName = "";
    public Action? NotPressedTarget;

    protected override void OnFrame()
    {
        if (!Pointer.WentDown)
            return;
        foreach (var hit in Canvas.AllAt(Pointer.Position))
            if (hit.Name != listenedObjectName)
                NotPressedTarget?.Invoke();
    }

    protected override void OnHidden() => NotPressedTarget = null;
}
