namespace Kerbstorm;

/// <summary>A button that steers while it is held.</summary>
public class DirectionButton : Image
{
    public Action? OnButtonPressing, OnButtonExit;

    public DirectionButton() : base(Icons.Back)
    {
        Size = new(120, 120);
        PointerDown = () => OnButtonPressing?.Invoke();
        PointerUp = () => OnButtonExit?.Invoke();
    }
}
