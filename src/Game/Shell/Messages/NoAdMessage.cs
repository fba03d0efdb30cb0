namespace Kerbstorm;

/// <summary>No sponsor break could be shown.</summary>
public class NoAdMessage : MessageEvent
{
    public override bool CanShow() => true;
}
