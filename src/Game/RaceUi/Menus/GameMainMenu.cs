namespace Kerbstorm;

/// <summary>The panel of the pause, with the keys for whoever stopped to look for them.</summary>
public class GameMainMenu : Element
{
    public readonly Button continueButton, quitButton;
    public readonly IconButton settingsButton;

    public GameMainMenu() => Children =
    [
        new Veil { Darkness = .66f },
        new Panel(MenuWords.Word("Pause_Title")) { Size = new(664, 732), Closed = OnPressedContiuneButton, Children =
        [
            new KeysExplained { Top = 64, Left = 16, Right = 16, Surface = Surface.Row },
            new Label("RaceControls", "HowTo_Mouse") { Top = 418, Left = 20, Right = 20, Colour = Tone.TextSoft },
            continueButton = new Button("Interface", "Continue")
            {
                Top = 470, Size = new(500, 108), Kind = ButtonKind.Primary, Shortcut = Key.Enter, Pressed = OnPressedContiuneButton,
            },
            new Row { Top = 602, Width = 500, Gap = Space.GapWide, Children =
            [
                settingsButton = new IconButton(Icons.Settings) { Size = new(84, 84), Pressed = () => GameUiController.Instance?.InGameMenu.Settings() },
                quitButton = new Button("Interface", "Pause_Quit") { Width = null, Kind = ButtonKind.Negative, Pressed = OnPressedQuitButton },
            ]},
        ]},
    ];

    public void OnPressedContiuneButton() => GameUiController.Instance?.ContiuneGameButtonPressed();

    /// <summary>A test race has nothing to lose.</summary>
    public void OnPressedQuitButton()
    {
        if (RaceSettings.IsTest)
            GameUiController.Instance?.QuitGameButtonPressed();
        else
            GameUiController.Instance?.OnPressedStopGame();
    }
}
