namespace Kerbstorm;

/// <summary>The upper edge of a page that stands without the bars of the menu: the way back, and some money.</summary>
public sealed class PageBar : Element
{
    const float ButtonTop = 18, ButtonHeight = 80;

    public PageBar(IconButton back, params Element[] money)
    {
        Left = 0;
        Right = 0;
        Top = 0;
        Height = TopBar.Tall;
        Children = [back, new Row { Top = ButtonTop, Height = ButtonHeight, Gap = 10, Children = [.. money] }];
    }

    public static IconButton BackButton(Action? pressed = null) => new(Icons.Back)
    {
        Name = "Back",
        Left = Space.Edge,
        Top = ButtonTop,
        Size = new(Space.Touch, ButtonHeight),
        Shortcut = Key.Escape,
        Pressed = pressed,
    };
}
