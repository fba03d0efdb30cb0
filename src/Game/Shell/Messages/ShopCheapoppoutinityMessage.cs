namespace Kerbstorm;

/// <summary>An offer of the shop.</summary>
public class ShopCheapoppoutinityMessage : MessageEvent
{
    public Pack Pack = new();

    public override bool CanShow() => IsPlayScreenOpen;
}
