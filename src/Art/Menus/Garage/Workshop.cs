using static Engine.Brush;

namespace Kerbstorm;

/// <summary>The inside of the garage: a brick wall in lamplight, and in wide windows a tool board and tyres beside the list.</summary>
public static class Workshop
{
    const float BrickWidth = 104, BrickHeight = 46;

    static readonly SKColor Brick = Tone.Hex(0x4A3374);

    public static PaintedGround Ground() => new("workshop", Paint);

    static void Paint(SKCanvas c, SKRect area)
    {
        c.DrawRect(area, Fill(Brick.Shade(.55f)));
        PaintBricks(c, area);
        Furnishings.Sky(c, area, 240, 1300, Tone.Night.Fade(0), Tone.Night.Fade(.88f));
        Glow(c, Space.Width / 2, 230, 560, 330, Furnishings.Lamplight.Fade(.3f));
        PaintToolBoard(c, Rects.Box(-400, 380, 230, 300));
        Furnishings.Tyres(c, -270, 1190, 190, 3);
        Furnishings.Tyres(c, 990, 1190, 190, 6);
    }

    static void PaintBricks(SKCanvas c, SKRect area)
    {
        for (int row = (int)MathF.Floor(area.Top / BrickHeight); row * BrickHeight < area.Bottom; row++)
            for (int column = (int)MathF.Floor(area.Left / BrickWidth) - 1; column * BrickWidth < area.Right; column++)
            {
                float left = (column + (row & 1) * .5f) * BrickWidth;
                var brick = Rects.Box(left, row * BrickHeight, BrickWidth - 5, BrickHeight - 5);
                var colour = Brick.Shade(Noise.Hash(column, row) * .28f);
                c.DrawRoundRect(brick, 5, 5, Fill(colour.Lit(.07f)));
                c.DrawRoundRect(brick with { Top = brick.Top + 3 }, 5, 5, Fill(colour));
            }
    }

    static void PaintToolBoard(SKCanvas c, SKRect board)
    {
        c.DrawRoundRect(board.Down(8), 12, 12, Fill(Tone.Ink.Fade(.4f)));
        c.DrawRoundRect(board, 12, 12, Fill(Tone.Hex(0x1F6A7C)));
        for (float y = board.Top + 20; y < board.Bottom - 10; y += 26)
            for (float x = board.Left + 24; x < board.Right - 10; x += 26)
                c.DrawCircle(x, y, 3, Fill(Tone.Ink.Fade(.4f)));
        for (int i = 0; i < 4; i++)
        {
            float x = board.Left + 40 + i * 50, top = board.Top + 50, foot = board.Bottom - 40 - i * 36;
            c.DrawLine(x, top, x, foot, Line(Icons.Steel.Shade(.25f), 13));
            c.DrawCircle(x, top, 19, Fill(Icons.Steel.Shade(.15f)));
            c.DrawCircle(x, foot, 14, Fill(Icons.Steel.Shade(.15f)));
            c.DrawRect(x - 7, top - 21, 14, 22, Fill(Tone.Hex(0x1F6A7C)));
            c.DrawCircle(x, foot, 6, Fill(Tone.Hex(0x1F6A7C)));
        }
    }
}
