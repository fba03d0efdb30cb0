using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>The end of a chest: its cards fly out of it into rows, then the buttons come.</summary>
public sealed class HaulTable : Element
{
    const float DealStep = .15f, FlightSeconds = .35f, Gap = 12;

    readonly Image chest;
    readonly IReadOnlyList<Element> cards;
    readonly Row buttons;

    /// <param name="source">Where the chest came from.</param>
    /// <param name="cards">Up to twelve, the first at the top.</param>
    public HaulTable(ChestType kind, string source, IReadOnlyList<Element> cards)
    {
        this.cards = cards;
        int columns = cards.Count > 9 ? 4 : 3;
        var size = new Vector2(columns == 4 ? 162 : 208, cards.Count > 6 ? 244 : 296);
        float chestWidth = cards.Count > 6 ? 220 : 320;
        foreach (var card in cards)
            card.Size = size;
        chest = new Image(Chests.Picture(kind, open: true)) { Bottom = 50, Size = new(chestWidth, chestWidth * .92f) };
        buttons = new Row { Bottom = 34, Size = new(664, 104), Gap = 18, Children = [Double, Collect] };
        Children =
        [
            new Rays { Colour = Tone.Hex(0x7A4BFF), Deep = Tone.Hex(0x241680), Source = new(.5f, .12f) },
            new Column { Top = 10, Bottom = 150, Left = 0, Right = 0, Gap = 24, Children =
            [
                new Element { Height = chestWidth * .8f + 66, Children =
                [
                    new Image(Heaps.Coins(1))
                    {
                        Bottom = 50, Size = new(150, 128), Offset = new(-chestWidth / 2 - 50, 0),
                    },
                    new Image(Heaps.MixedCards)
                    {
                        Bottom = 46, Size = new(150, 128), Offset = new(chestWidth / 2 + 50, 0), Rotation = 12,
                    },
                    chest,
                    new Image(new Painting(DrawLight))
                    {
                        Bottom = 50 + chestWidth * .565f, Size = new(chestWidth * 1.1f, chestWidth * .4f),
                    },
                    new Glints { Width = 460, Top = 10, Bottom = 80 },
                    new TitleSlab(Word("Chest_Rewards")) { Bottom = 0 },
                    new Chip(source) { Bottom = -26, Colour = Tone.PanelDeep },
                ]},
                new Element { Height = 2 },
                .. cards.Chunk(columns).Select(row => new Row { Gap = Gap, Children = [.. row] }),
            ]},
            buttons,
        ];
    }

    public Button Collect { get; } = new("Interface", "Chest_Collect")
    {
        Kind = ButtonKind.Primary,
        Width = null,
        Height = 104,
    };

    public Button Double { get; } = new("Interface", "Chest_Double") { Icon = MenuIcons.Break, Size = new(330, 96) };

    protected override void OnShown() => Run(Deal());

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
        buttons.Active = false;
        foreach (var card in cards)
            card.Scale = Vector2.Zero;
        foreach (var card in cards)
        {
            yield return DealStep;
            card.Place = chest.Place;
            card.Rotation = Dice.Between(-30, 30);
            card.SlideTo(default, FlightSeconds).Ease(Ease.OutCubic);
            card.TurnTo(0, FlightSeconds);
            card.ScaleTo(1, FlightSeconds).Ease(Ease.OutBack);
            chest.Punch(.06f, DealStep * .8f, swings: 1);
        }
        yield return FlightSeconds;
        buttons.Active = true;
        buttons.Arrive(new(0, 160));
    }
}
