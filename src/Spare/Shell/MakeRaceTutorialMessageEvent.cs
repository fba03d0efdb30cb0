namespace Kerbstorm;

public class MakeRaceTutorialMessageEvent : HubLessonMessage
{
    protected override void StartLesson(MenuController menu) => menu.StartMakeRaceTutorial();
}
