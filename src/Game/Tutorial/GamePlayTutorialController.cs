namespace Kerbstorm;

/// <summary>Leads through the first race, and later once through the perfect launch. The lessons are not written yet: it only lets the race go on.</summary>
public class GamePlayTutorialController : Component
{
    public void StartGamePlayTutorial() => GameController.Instance.StartCountDown();
    public void StartTurboLaunchCoroutine(Action? completed) => completed?.Invoke();
}
