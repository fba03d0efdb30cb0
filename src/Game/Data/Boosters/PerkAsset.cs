namespace Kerbstorm;

/// <summary>Something a car can do by itself in a race.</summary>
public class PerkAsset : Asset
{
    public string perkId = "";
    public string perkName = "";
    public Picture? perkSprite;
    public string perkDescription = "";
    public PerkTemplate perkTemplate = new();
}
