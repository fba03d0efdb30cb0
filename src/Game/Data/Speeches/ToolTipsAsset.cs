namespace Kerbstorm;

public class ToolTipsAsset : Asset
{
    public List<IdPair<string, string>> toolTips = [];

    public string GetToolTip(string id) => toolTips.First(tip => tip.key == id).value;
}
