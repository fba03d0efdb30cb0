namespace Kerbstorm;

/// <summary>A booster can be collected from now on.</summary>
public class BoosterOpenedMessage : MessageEvent
{
    public string boosterId = "";

    public override bool CanShow() => IsPlayScreenOpen;
}
