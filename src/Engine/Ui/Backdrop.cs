namespace Engine;

/// <summary>Fills the whole window, also around the interface: backgrounds, and veils behind popups. Belongs on something as large as the canvas.</summary>
public class Backdrop : Element
{
    const float Seam = 2; // a column in whole pixels may be half a pixel off the middle

    public Backdrop() { }
    public Backdrop(string name) : base(name) { }

    protected override Vector2 Measure(Vector2 room) => new(Canvas.Window.Width + Seam, Canvas.Window.Height + Seam);
}
