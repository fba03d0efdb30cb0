namespace Kerbstorm;

/// <summary>One stretch of the trophy road to be walked.</summary>
public class RegimeTrophyUpdatedMessageEvent : MessageEvent
{
    public RegimeProgressData regimeProgressData = new();

    public override bool CanShow() => IsPlayScreenShown;
}
