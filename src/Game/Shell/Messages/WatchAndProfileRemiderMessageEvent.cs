namespace Kerbstorm;

public class WatchAndProfileRemiderMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
