namespace Kerbstorm;

/// <summary>Only their number counts; the texts stand in the table "GameTips".</summary>
public class GameTipsAsset : Asset
{
    public List<string> texts = [];
}
