namespace Kerbstorm;

public class LootTabTutorialMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
