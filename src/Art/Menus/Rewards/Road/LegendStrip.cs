using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>The five gifts of a legend level over the bar that fills towards them.</summary>
public class LegendStrip : Element
{
    const int Gifts = 5;

    static readonly Surface Board = Surface.Of(Tone.Hex(0x4A1C86));

    public LegendStrip()
    {
        Size = new(680, 280);
        Tiles = [.. Enumerable.Range(0, Gifts).Select(_ => EmptyTile())];
        Children =
        [
            new TitleSlab(Word("Road_Legend")) { Top = -36, Surface = Surface.Vip },
            new Image(Icons.Crown) { Top = -84, Size = new(62, 62) },
            new Row { Left = 22, Right = 22, Top = 60, Gap = 10, Children = [.. Tiles] },
            Bar = new ProgressBar
            {
                Left = 24, Right = 24, Width = null, Top = 220, Colour = Tone.Coin, Marks = [.2f, .4f, .6f, .8f],
            },
        ];
    }

    public IReadOnlyList<PrizeTile> Tiles { get; }
    public ProgressBar Bar { get; }

    static PrizeTile EmptyTile() => new(ShownPrize.Coins(0)) { Width = null, Height = 144, Visible = false };

    protected override void Draw(SKCanvas canvas)
    {
        Pieces.Raised(canvas, Area, Surface.Coin, Radius.Panel + 4, lip: Depth.LipPanel);
        Pieces.Well(canvas, new(7, 8, Area.Right - 7, Area.Bottom - 16), Radius.Panel - 2, colour: Board.Bottom);
    }
}
