namespace Kerbstorm;

/// <summary>The panel of the pause, with the keys for whoever stopped to look for them.</summary>
public class GameMainMenu : Element
{
    static readonly string[] keys = ["Keys_Lane", "Keys_Mouse", "Keys_Boosters", "Keys_Rage", "Keys_Launch"];

    public readonly Button continueButton, quitButton;
    public readonly IconButton settingsButton;

    public GameMainMenu() => Children =
    [
        new Veil { Darkness = .66f },
        new Panel(Hud.Text("Pause_Title")) { Size = new(580, 610), Closed = OnPressedContiuneButton, Children =
        [
            new Well { Top = 68, Left = 28, Right = 28, Height = 250, Children =
            [
                new Column { Left = 24, Right = 24, Gap = 10, Children =
                [
                    .. keys.Select(key => new Label(Hud.Table, key) { Left = 0, Right = 0, Height = 34, Style = Style.Body with { Size = 26 }, Colour = Tone.TextSoft }),
                ]},
            ]},
            continueButton = new Button(Hud.Table, "Continue")
            {
                Top = 346, Size = new(500, 108), Kind = ButtonKind.Primary, Shortcut = Key.Enter, Pressed = OnPressedContiuneButton,
            },
            new Row { Top = 480, Width = 500, Gap = Space.GapWide, Children =
            [
                settingsButton = new IconButton(Icons.Settings) { Size = new(84, 84), Pressed = () => GameUiController.Instance?.InGameMenu.Settings() },
                quitButton = new Button(Hud.Table, "Pause_Quit") { Width = null, Kind = ButtonKind.Negative, Pressed = OnPressedQuitButton },
            ]},
        ]},
    ];

    public void OnPressedContiuneButton() => GameUiController.Instance?.ContiuneGameButtonPressed();
    public void OnPressedQuitButton() => GameUiController.Instance?.QuitGameButtonPressed();
}
