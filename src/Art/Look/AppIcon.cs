namespace Kerbstorm;

/// <summary>The game in a task bar: its bolt above a kerb.</summary>
public sealed class AppIcon : Picture
{
    const float Side = 128;

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width / Side, area.Height / Side);
        using var tile = new SKRoundRect(new(4, 4, Side - 4, Side - 4), 26);
        canvas.ClipRoundRect(tile, antialias: true);
        canvas.DrawRect(0, 0, Side, Side, Brush.Fade(Tone.Second, Tone.Dusk, Side));
        Pieces.Kerb(canvas, -8, 98, Side + 16, 26);
        Icons.Bolt.Draw(canvas, Side / 2, 60, 90);
        canvas.Restore();
    }
}
