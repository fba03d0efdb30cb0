namespace Kerbstorm;

public class MissionCompletedTutorialEvent : MessageEvent
{
    public bool secondPartOfTutorial;

    public override bool CanShow() => IsPlayScreenOpen;
}
