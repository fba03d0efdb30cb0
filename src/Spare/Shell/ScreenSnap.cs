namespace Kerbstorm;

/// <summary>Tells when a drag over its element has ended.</summary>
public sealed class ScreenSnap : Component
{
    public Action<SnapDirection>? OnSnapped;

    protected override void OnCreated() => Element.DragEnded += () => OnSnapped?.Invoke(SnapDirection.Left);
}
