namespace Kerbstorm;

/// <summary>A bare screen for a won race: only the way to the menu.</summary>
public class WinnerScreen : Element
{
    public readonly Button raceResultSkipButton;

    public WinnerScreen() => Add(raceResultSkipButton = new("Interface", "Result_Menu") { Pressed = OnPressedSkipButton });

    public void OnPressedSkipButton() => GameUiController.Instance?.SkipMainMenu();
}
