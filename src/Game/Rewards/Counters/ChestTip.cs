namespace Kerbstorm;

/// <summary>What a counter of the hub says when it is pressed.</summary>
static class ChestTip
{
    /// <param name="key">The tip is its two texts, with the number between them.</param>
    public static void Show(ChestCounter counter, string key, int missing)
    {
        string text = $"{Texts.Find("ToolTips", $"{key}_1")} {missing} {Texts.Find("ToolTips", $"{key}_2")}";
        ToolTipsController.Instance?.ShowElement(text, counter, MenuController.Instance.topHeader);
    }
}
