namespace Kerbstorm;

public sealed class ToolTipsController : Element
{
    public static ToolTipsController? Instance => Scenes.Find<ToolTipsController>();

    public void ShowElement(string text, Element target, Element parent) { }
}
