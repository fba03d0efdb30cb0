namespace Kerbstorm;

/// <summary>After a lost race: boosters can be bought.</summary>
public class ShopInstantBoosterMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;
}
