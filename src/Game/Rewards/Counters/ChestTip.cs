namespace Kerbstorm;

/// <summary>What a counter of the hub says when it is pressed.</summary>
static class ChestTip
{
    public static void Show(ChestCounter counter, string key, int missing)
    {
        string text = Texts.Fill(Texts.Find("ToolTips", key), missing);
        ToolTipsController.Instance?.ShowElement(text, counter, MenuController.Instance.topHeader);
    }
}
