namespace Kerbstorm;

/// <summary>A won chest waits to be opened.</summary>
public class LootOpenedMessage : MessageEvent
{
    public LootData lootData = new();

    public override bool CanShow() => true;
}
