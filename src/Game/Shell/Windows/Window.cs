namespace Kerbstorm;

/// <summary>One page on the stack of a <see cref="WindowsController"/>.</summary>
public abstract class Window : Element
{
    public Action? OnEnableAction, OnDisableAction;
    /// <summary>Runs instead of going back.</summary>
    public Action? CustomBackAction;

    public abstract void Open();
    public abstract void Close();

    protected override void OnShown() => OnEnableAction?.Invoke();
    protected override void OnHidden() => OnDisableAction?.Invoke();
}
