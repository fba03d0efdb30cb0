namespace Kerbstorm;

/// <summary>Asks whether the player really wants to leave the race.</summary>
public class QuitGamePopup : Element
{
    public QuitGamePopup() => Children =
    [
        new Veil(),
        new Panel(MenuWords.Word("Quit_Title")) { Size = new(620, 350), Children =
        [
            new Label("Interface", "Quit_Text") { Top = 56, Bottom = 140, Left = 40, Right = 40, Wraps = true, Style = Style.Body with { Size = 28 } },
            new Row { Bottom = 44, Gap = Space.GapWide, Children =
            [
                new Button("Interface", "Leave") { Kind = ButtonKind.Negative, Pressed = OnPressedQuit },
                new Button("Interface", "Stay") { Kind = ButtonKind.Primary, Shortcut = Key.Escape, Pressed = OnPressedCancel },
            ]},
        ]},
    ];

    public void OnPressedQuit()
    {
        Report("yes");
        IntersitialScene.LeaveForMenu();
    }

    public void OnPressedCancel()
    {
        Report("no");
        Destroy();
    }

    static void Report(string answer) => FirebaseAnalyticController.SendLogEvent("RaceExitClick", ("popup_result", answer));
}
