namespace Kerbstorm;

/// <summary>One way of the <see cref="TabBar"/>.</summary>
public class TabButton : Pressable
{
    const float Wide = 190; // others share what is left

    public TabButton(Picture icon, Phrase name)
    {
        Icon = icon;
        Caption = name;
        Height = TabBar.Tall;
        Children = [Badge];
    }

    public Picture Icon { get; set; }
    public Phrase Caption { get; set; }
    public Badge Badge { get; } = new() { Anchor = new(.5f, .15f), Offset = new(34, 0) };

    public bool IsChosen
    {
        get;
        set
        {
            field = value;
            Width = value ? Wide : null;
            Badge.Anchor = new(.5f, value ? -.1f : .15f);
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (IsChosen)
        {
            float half = TabBar.RoomBelow / 2;
            Pieces.Raised(canvas, new(4, -22 - half, Area.Right - 4, Area.Bottom + half + 30), Surface.Second, 24, drop: false);
            Icon.Draw(canvas, Rects.Around(Area.MidX, IsHeld ? 24 : 20, 78, 78));
            TextPainter.Draw(canvas, Caption.Text, Area.MidX, 79, Style.Label with { Size = 24 }, Tone.Text,
                Align.Centre, fit: Area.Width - 20, drop: Surface.Second.Lip);
        }
        else
        {
            Icon.Draw(canvas, Rects.Around(Area.MidX, IsHeld ? 45 : 42, 54, 54));
            TextPainter.Draw(canvas, Caption.Text, Area.MidX, 86, Style.Small, IsHovered ? Tone.Text : Tone.TextSoft,
                Align.Centre, fit: Area.Width - 12);
        }
    }
}
