namespace Kerbstorm;

/// <summary>Stars to show as won.</summary>
public class StarMessage : MessageEvent, ICollectableMessages
{
    public int starMessage;

    public override bool CanShow() => true;
}
