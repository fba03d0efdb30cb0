namespace Kerbstorm;

/// <summary>A way to something from the edge of a screen: a picture standing a little out of its tile, and its name.</summary>
public sealed class SideButton : Pressable
{
    public SideButton(Picture icon, Phrase caption)
    {
        Icon = icon;
        Caption = caption;
        Size = new(92, 100);
        Add(Badge);
    }

    public Picture Icon { get; set; }
    public Phrase Caption { get; set; }
    public Surface Surface { get; set; } = Surface.Panel;
    public Badge Badge { get; } = new() { Top = -14, Right = -4 };

    protected override void Draw(SKCanvas canvas)
    {
        var face = Pieces.Raised(canvas, Area, Interactable ? Surface : Surface.Off, 22, pressed: IsHeld);
        Icon.Draw(canvas, Rects.Around(Area.MidX, face.Top + 31, 62, 62));
        TextPainter.Draw(canvas, Caption.Text, Area.MidX, face.Top + 79, Style.SmallStrong, Surface.Text, Align.Centre, fit: Area.Width - 8);
    }
}
