namespace Kerbstorm;

/// <summary>The panel of a popup, with its title and, if it can be closed, its cross; Escape does the same.</summary>
public sealed class Panel : Element
{
    const float RoomOfCross = 76;

    readonly TitleSlab? slab;

    public Panel(string title = "")
    {
        Solid = true;
        Attach(new PopIn());
        if (title != "")
            slab = Add(new TitleSlab(title) { Top = -36, Solid = true }); // it sticks out, but a tap on it is none beside the panel
    }

    public IconButton? Cross { get; private init; }

    public Action Closed
    {
        init
        {
            slab?.KeepsFree = RoomOfCross;
            Cross = Add(new IconButton(Icons.Close)
            {
                Kind = ButtonKind.Negative,
                Top = -32,
                Right = -6,
                Fill = .5f,
                Shortcut = Key.Escape,
                Pressed = value,
            });
        }
    }

    /// <summary>A child whose height the panel takes, unless it is given one.</summary>
    public Element? Content
    {
        get;
        init => field = value == null ? null : Insert(value, 0);
    }

    protected override Vector2 Measure(Vector2 room) =>
        Content == null ? room : room with { Y = LengthOf(Content, room with { Y = float.PositiveInfinity }).Y + Depth.LipPanel };

    protected override void Draw(SKCanvas canvas) => Pieces.Raised(canvas, Area, Surface.Panel, Radius.Panel, lip: Depth.LipPanel);
}
