namespace Kerbstorm;

/// <summary>What the last race paid.</summary>
public class EndGameRewardMessageEvent : MessageEvent
{
    public EndGameRewardData endGameRewardData = new();

    public override bool CanShow() => IsPlayScreenOpen;
}
