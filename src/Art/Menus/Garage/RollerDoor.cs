using static Engine.Brush;

namespace Kerbstorm;

/// <summary>The garage's door, rolled up to the top of the window: teal slats, and a kerb along its lower edge.</summary>
public sealed class RollerDoor : Backdrop
{
    /// <summary>Down to its lower edge.</summary>
    public const float Tall = 290;

    const float Slat = 28, Edge = 16, Block = 48;

    static readonly SKColor Steel = Tone.Hex(0x1B8C9E);
    static readonly Sticker door = new("roller door", Paint);

    protected override void Draw(SKCanvas canvas) => door.Draw(canvas, new(0, 0, Area.Width, Tall - Canvas.Window.Top));

    static void Paint(SKCanvas c, SKRect area)
    {
        float foot = area.Bottom - Edge;
        c.DrawRect(0, area.Bottom, area.Width, 12, Fill(Tone.Ink.Fade(.4f)));
        for (float bottom = foot; bottom > 0; bottom -= Slat)
        {
            c.DrawRect(0, bottom - Slat, area.Width, Slat, Fill(Steel.Shade(.5f)));
            c.DrawRect(0, bottom - Slat, area.Width, Slat - 4, Fill(Steel.Shade(.15f)));
            c.DrawRect(0, bottom - Slat, area.Width, Slat / 2, Fill(Steel));
            c.DrawRect(0, bottom - Slat, area.Width, 3, Fill(Steel.Lit(.25f)));
        }
        c.DrawRect(0, 0, area.Width, foot, Fade(Tone.Night.Fade(.9f), Tone.Night.Fade(.05f), foot));
        c.DrawRect(0, foot - 3, area.Width, Edge + 6, Fill(Tone.Ink));
        c.DrawRect(0, foot, area.Width, Edge, Fill(SKColors.White));
        for (float x = 0; x < area.Width + Block; x += Block * 2)
            Facet(c, Tone.Negative, x, foot, x + Block, foot, x + Block - 9, area.Bottom, x - 9, area.Bottom);
        c.DrawRect(0, area.Bottom - 5, area.Width, 5, Fill(Tone.Ink.Fade(.25f)));
    }
}
