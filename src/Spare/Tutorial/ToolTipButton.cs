namespace Kerbstorm;

/// <summary>Explains what lies beneath it when it is pressed.</summary>
/// <param name="text">Key of the tooltip.</param>
/// <param name="parent">What the tooltip is placed under.</param>
public sealed class ToolTipButton(string text, Element parent) : Pressable
{
    public void OnPressedToolTipButton(string value) =>
        ToolTipsController.Instance?.ShowElement(Texts.Find("ToolTips", value), this, parent);

    protected override void OnPressed() => OnPressedToolTipButton(text);
}
