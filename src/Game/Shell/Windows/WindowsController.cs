namespace Kerbstorm;

/// <summary>Keeps one window open, and the way back through those before it.</summary>
public class WindowsController : Singleton<WindowsController>
{
    /// <summary>Where going back ends.</summary>
    public Window? MainWindow;
    /// <summary>The oldest first.</summary>
    public readonly List<Window> WindowsHistory = [];

    public Window? CurrentWindow { get; private set; }
    public bool HasWindowsHistory => WindowsHistory.Count > 0;

    protected override void AwakeSingleton()
    {
        foreach (var window in Object.AllBelow<Window>())
            window.Active = false;
    }

    public void OpenWindow(Window window)
    {
        if (window == CurrentWindow)
            return;
        WindowsHistory.Add(window);
        Turn(window);
    }

    public void CloseCurrent()
    {
        CurrentWindow?.Close();
        CurrentWindow = null;
    }

    public void OnBack(bool ignoreCustomBackAction = false)
    {
        if (!ignoreCustomBackAction && CurrentWindow?.CustomBackAction is { } custom)
        {
            custom();
            return;
        }
        if (HasWindowsHistory)
            WindowsHistory.RemoveAt(WindowsHistory.Count - 1);
        Turn(WindowsHistory.LastOrDefault() ?? MainWindow);
    }

    void Turn(Window? to)
    {
        CloseCurrent();
        (CurrentWindow = to)?.Open();
    }
}
