namespace Kerbstorm;

/// <summary>For a race that waits on the grid until a button is pressed.</summary>
public class RaceStartScreen : Element
{
    public readonly Button startRaceButton;

    public RaceStartScreen() => Add(startRaceButton = new("RegimeScene", "StartRaceText") { Kind = ButtonKind.Primary, Pressed = OnPressedStartRaceButton });

    public void OnPressedStartRaceButton() => GameUiController.Instance?.SetGamePlayScreen();
}
