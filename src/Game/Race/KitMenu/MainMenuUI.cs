namespace Kerbstorm;

/// <summary>The first window of the small menu for picking a car and racing it.</summary>
public class MainMenuUI : WindowWithShowHideAnimators
{
    public const string Table = "KitMenu";

    public readonly Button StartGameButton = new("Interface", "Race") { Kind = ButtonKind.Primary };
    public readonly Button SettingsButton = new(Table, "Settings"), ResultsButton = new(Table, "Results"), QuitButton = new(Table, "Quit");

    public MainMenuUI(Window selectTrackWindow, Window settingsWindow, Window resultsWindow)
    {
        Add(new Column { Gap = Space.GapWide, Children = [StartGameButton, SettingsButton, ResultsButton, QuitButton] });
        StartGameButton.Pressed = () => WindowsController.Instance.OpenWindow(selectTrackWindow);
        SettingsButton.Pressed = () => WindowsController.Instance.OpenWindow(settingsWindow);
        ResultsButton.Pressed = () => WindowsController.Instance.OpenWindow(resultsWindow);
        QuitButton.Pressed = Host.Quit;
    }
}
