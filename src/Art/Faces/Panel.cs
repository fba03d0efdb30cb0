namespace Kerbstorm;

/// <summary>The panel of a popup, with its title and, if it can be closed, its cross; Escape does the same.</summary>
public sealed class Panel : Element
{
    public Panel(string title = "")
    {
        Solid = true;
        Attach(new PopIn());
        if (title != "")
            Add(new TitleSlab(title) { Top = -36 });
    }

    public Action Closed
    {
        init => Add(new IconButton(Icons.Close)
        {
            Kind = ButtonKind.Negative,
            Top = -32,
            Right = -6,
            Fill = .5f,
            Shortcut = Key.Escape,
            Pressed = value,
        });
    }

    protected override void Draw(SKCanvas canvas) => Pieces.Raised(canvas, Area, Surface.Panel, Radius.Panel, lip: Depth.LipPanel);
}
