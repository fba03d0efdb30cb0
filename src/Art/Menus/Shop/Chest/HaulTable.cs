using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>The end of a chest: its cards fly out of it into rows. The foot of the screen stays free for buttons.</summary>
public sealed class HaulTable : Element
{
    const float DealStep = .15f, FlightSeconds = .35f, Gap = 12, NarrowGap = 6, RowGap = 26;
    const int RowsThatFit = 3;

    readonly Image chest;
    readonly IReadOnlyList<Element> cards;

    /// <param name="source">Where the chest came from; may be empty.</param>
    /// <param name="cards">The first at the top.</param>
    public HaulTable(ChestType kind, string source, IReadOnlyList<Element> cards)
    {
        this.cards = cards;
        float chestWidth = cards.Count > 6 ? 220 : 320;
        chest = new Image(Chests.Picture(kind, open: true)) { Bottom = 50, Size = new(chestWidth, chestWidth * .92f) };
        Children =
        [
            new Rays { Colour = Tone.Hex(0x7A4BFF), Deep = Tone.Hex(0x241680), Source = new(.5f, .12f), Solid = true },
            new Column { Top = 10, Bottom = 150, Left = 0, Right = 0, Gap = 56, Children = [Header(source, chestWidth), Rows()] },
        ];
    }

    /// <summary>Each time a card leaves the chest.</summary>
    public Action? Dealt { get; set; }

    protected override void OnShown() => Run(Deal());

    Element Header(string source, float chestWidth) => new()
    {
        Height = chestWidth * .8f + 66,
        Children =
        [
            new Image(Heaps.Coins(1)) { Bottom = 50, Size = new(150, 128), Offset = new(-chestWidth / 2 - 50, 0) },
            new Image(Heaps.MixedCards) { Bottom = 46, Size = new(150, 128), Offset = new(chestWidth / 2 + 50, 0), Rotation = 12 },
            chest,
            new Image(new Painting(DrawLight)) { Bottom = 50 + chestWidth * .565f, Size = new(chestWidth * 1.1f, chestWidth * .4f) },
            new Glints { Width = 460, Top = 10, Bottom = 80 },
            new TitleSlab(Word("Chest_Rewards")) { Bottom = 0, Components = [new PopIn()] },
            new Chip(source) { Bottom = -22, Colour = Tone.PanelDeep, Active = source != "" },
        ],
    };

    Element Rows()
    {
        int columns = cards.Count switch { 4 => 2, <= 9 => 3, _ => 4 };
        var size = new Vector2(columns == 4 ? 166 : 208, cards.Count > 6 ? 244 : 296);
        foreach (var card in cards)
            card.Size = size;
        var rows = cards.Chunk(columns).Select(row => new Row { Gap = columns == 4 ? NarrowGap : Gap, Children = [.. row] }).ToList();
        var column = new Column { Gap = RowGap, Children = [.. rows] };
        if (rows.Count <= RowsThatFit)
            return column;
        column.Scale = new((float)RowsThatFit / rows.Count);
        return new() { Height = RowsThatFit * (size.Y + RowGap) - RowGap, Children = [column] };
    }

    static void DrawLight(SKCanvas canvas, SKRect area)
    {
        canvas.Save();
        canvas.ClipRect(area);
        Brush.Glow(canvas, area.MidX, area.Bottom, area.Width / 2, area.Height, Tone.Hex(0xFFB000));
        Brush.Glow(canvas, area.MidX, area.Bottom, area.Width * .4f, area.Height * .6f, Tone.Hex(0xFFF3B8));
        canvas.Restore();
    }

    IEnumerator<Wait> Deal()
    {
        foreach (var card in cards)
            card.Scale = Vector2.Zero;
        foreach (var card in cards)
        {
            yield return DealStep;
            card.Place = chest.Place;
            card.Rotation = Whim.Between(-30, 30);
            card.SlideTo(default, FlightSeconds).Ease(Ease.OutCubic);
            card.TurnTo(0, FlightSeconds);
            card.ScaleTo(1, FlightSeconds).Ease(Ease.OutBack);
            chest.Punch(.06f, DealStep * .8f, swings: 1);
            Dealt?.Invoke();
        }
    }
}
