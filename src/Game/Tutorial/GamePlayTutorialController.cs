namespace Kerbstorm;

/// <summary>Leads through the first race, and later once through the perfect launch.</summary>
public class GamePlayTutorialController : Component
{
    public void StartGamePlayTutorial() => throw new NotImplementedException();
    public void StartTurboLaunchCoroutine(Action? completed) => throw new NotImplementedException();
}
