namespace Kerbstorm;

/// <summary>The plainest end of a race: two buttons that appear when the player finishes.</summary>
public class RaceEndGameStatisticsUI : Row
{
    public string MainMenuSceneName = MenuController.SceneName;
    public readonly Button RestartGameButton = new("Interface", "Result_Again"), ExitToMainMenuButton = new("Interface", "Result_Menu");

    public RaceEndGameStatisticsUI()
    {
        Gap = Space.GapWide;
        Children = [RestartGameButton, ExitToMainMenuButton];
        Components = [new PopIn()];
    }

    public void Init()
    {
        RestartGameButton.Pressed = RestartGame;
        ExitToMainMenuButton.Pressed = Exit;
        GameController.Instance.OnEndGameAction += OnEndGame;
        Active = false;
    }

    protected override void OnDestroyed()
    {
        if (GameController.InGameScene)
            GameController.Instance.OnEndGameAction -= OnEndGame;
    }

    public void OnEndGame()
    {
        Active = true;
        Keyboard.Focus = ExitToMainMenuButton;
    }

    public void RestartGame() => LoadingScreenUI.ReloadCurrentScene();
    public void Exit() => LoadingScreenUI.LoadScene(MainMenuSceneName);
}
