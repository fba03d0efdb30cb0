namespace Kerbstorm;

public class RaceCompletedMessageEvent : MessageEvent
{
    public int raceCount;

    public override bool CanShow() => IsPlayScreenOpen;
}
