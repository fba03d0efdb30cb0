namespace Kerbstorm;

/// <summary>The way to the main screens, along the lower edge. The tab of the present screen is larger and stands out.</summary>
public sealed class TabBar : Element
{
    public const float Tall = 104;

    /// <summary>From the interface to the lower edge of a window that is taller.</summary>
    public static float RoomBelow => Canvas.Window.Bottom - Canvas.Size.Y;

    readonly Row row;

    public TabBar(params TabButton[] tabs)
    {
        Left = 0;
        Right = 0;
        Bottom = 0;
        Height = Tall;
        Children = [new Ground(), row = new() { Left = 0, Right = 0, Children = [.. tabs] }];
    }

    protected override void OnLateFrame() => row.Offset = new(0, RoomBelow / 2);

    /// <summary>Reaches over the whole window, also beside the interface.</summary>
    sealed class Ground : Element
    {
        protected override Vector2 Measure(Vector2 room) => new(Canvas.Window.Width + 2, RoomBelow + Tall);

        public Ground()
        {
            Solid = true;
            Top = 0;
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.DrawRect(0, -4, Area.Width, 4, Brush.Fill(Tone.Ink));
            canvas.DrawRect(Area, Brush.Fade(Tone.PanelDeep.Lit(.04f), Tone.Night, Area.Height));
            canvas.DrawRect(0, 0, Area.Width, 3, Brush.Fill(Tone.PanelDeep.Lit(.25f)));
        }
    }
}
