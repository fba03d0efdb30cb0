namespace Kerbstorm;

/// <summary>
/// A popup with a scene for a head: a lit window of rays, a picture that bursts out of it, and the title below.
/// </summary>
public class ShowPanel : Element
{
    public const float SceneHeight = 200, BodyTop = SceneHeight + 62;

    const float Border = 10;

    /// <param name="scene">Is painted once, in the window behind the picture.</param>
    public ShowPanel(string title, Picture scene, Picture picture, Surface ribbon)
    {
        Solid = true;
        Width = 672;
        Attach(new PopIn());
        Children =
        [
            new Framed { Picture = scene, Left = Border, Right = Border, Top = Border, Height = SceneHeight },
            new Image(picture) { Top = -78, Size = new(380, 268) },
            new TitleSlab(title) { Top = SceneHeight - 30, Surface = ribbon },
            Close = new IconButton(Icons.Close)
            {
                Kind = ButtonKind.Negative, Top = -24, Right = -10, Fill = .5f, Shortcut = Key.Escape,
            },
        ];
    }

    public IconButton Close { get; }

    /// <summary>A sky from one colour into another, with rays from the middle of its lower edge.</summary>
    public static void PaintSky(SKCanvas canvas, SKRect area, SKColor top, SKColor bottom, SKColor light)
    {
        canvas.DrawRect(area, Brush.Fade(top, bottom, area.Bottom));
        Sunburst.Paint(canvas, area.MidX, area.Bottom - 30, 600, light.Fade(.4f));
        Brush.Glow(canvas, area.MidX, area.Bottom - 60, 280, 190, light.Fade(.85f));
    }

    protected override void Draw(SKCanvas canvas) =>
        Pieces.Raised(canvas, Area, Surface.Panel, Radius.Panel, lip: Depth.LipPanel);
}
