namespace Kerbstorm;

public class ChangeNameTutorialMessageEvent : HubLessonMessage
{
    protected override void StartLesson(MenuController menu) => menu.StartThirdPartCoroutine();
}
