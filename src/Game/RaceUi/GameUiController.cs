namespace Kerbstorm;

/// <summary>The screen of a race.</summary>
public class GameUiController : Element
{
    /// <summary>None when the race runs without a screen.</summary>
    public static GameUiController? Instance => Scenes.Find<GameUiController>(alsoHidden: true);

    public DepartureTimerBar? departureTimerBar;
    public RacePanelUI? racePanelUI;
    public PlayerCarAbilityViewController? playerCarAbilityViewController;
    public EliminationEndGameResult? elimationEndGameResult;
    public Picture? SlickBoosterSprite;
    public Picture? MineBoosterSprite;
    public Picture? MissileBoosterSprite;

    public void SetGamePlayScreen() => GameController.Instance.StartRace();
    public void StartCountDown() { }
    public void OpenTrackLine() { }
    public void ActivateAbilityPanel() { }
    public void CloseDepartureTimer() { }
    public void HandleEliminationRaceFinished() { }
}
