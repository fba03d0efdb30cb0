namespace Kerbstorm;

/// <summary>The first window of the small menu for picking a car and racing it.</summary>
public class MainMenuUI : WindowWithShowHideAnimators
{
    public const string Table = "KitMenu";

    public readonly Button StartGameButton = new("Interface", "Race") { Kind = ButtonKind.Primary };
    public readonly Button SettingsButton = new(Table, "Settings"), ResultsButton = new(Table, "Results"), QuitButton = new(Table, "Quit");
    public readonly Window SelectTrackWindow, SettingsWindow, ResultsWindow;

    public MainMenuUI(Window selectTrackWindow, Window settingsWindow, Window resultsWindow)
    {
        SelectTrackWindow = selectTrackWindow;
        SettingsWindow = settingsWindow;
        ResultsWindow = resultsWindow;
        Add(new Column { Gap = Space.GapWide, Children = [StartGameButton, SettingsButton, ResultsButton, QuitButton] });
        StartGameButton.Pressed = () => WindowsController.Instance.OpenWindow(SelectTrackWindow);
        SettingsButton.Pressed = () => WindowsController.Instance.OpenWindow(SettingsWindow);
        ResultsButton.Pressed = () => WindowsController.Instance.OpenWindow(ResultsWindow);
        QuitButton.Pressed = Host.Quit;
    }
}
