using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>
/// The tournament: the bell between the player's place and the time left, the prize of that place, and the lists.
/// </summary>
public sealed class TournamentPanel : Element
{
    const float Wide = 680, PrizeTop = 322, ListTop = 546;

    public readonly Button Claim;
    public readonly Label TimeLeft;

    readonly ScrollView list;

    /// <param name="prizes">Empty: the place wins nothing.</param>
    public TournamentPanel(string place, ShownPrize[] prizes, bool hasRung, Action close)
    {
        bool claims = hasRung && prizes.Length > 0;
        Children =
        [
            new Veil(),
            new Panel { Top = 76, Bottom = 28, Width = Wide, Children =
            [
                new Belfry(hasRung) { Left = 10, Right = 10, Top = 12, Height = 300 },
                new Column { Left = 24, Top = 92, Width = 190, Children =
                [
                    Caption("Tournament_Rank"),
                    new Lettering(place, Style.Hero with { Size = 104 }) { Left = 0, Right = 0, Height = 112 },
                ]},
                new Column { Right = 28, Top = 92, Width = 184, Gap = 8, Children =
                [
                    hasRung ? new Element { Height = 34 } : Caption("Tournament_EndsIn"),
                    new Well { Top = 14, Height = 60, Children =
                    [
                        TimeLeft = new Label
                        {
                            Left = 12, Right = 12, Top = 4, Bottom = 0, Style = Style.Label with { Size = 28 },
                        },
                    ]},
                ]},
                new ListHeading(Word("Tournament_Prize")) { Left = 20, Right = 20, Top = PrizeTop },
                new Row { Top = PrizeTop + 50, Height = 160, Gap = 22, Children =
                [
                    .. prizes.Select(prize => new PrizeTile(prize, claims ? PrizeState.Glowing : PrizeState.Normal)
                    {
                        Size = new(176, 160),
                    }),
                ]},
                new Label("Interface", "Tournament_NoPrize")
                {
                    Top = PrizeTop + 50, Size = new(520, 160), Wraps = true, Style = Style.Number,
                    Active = prizes.Length == 0,
                },
                new Well { Left = 12, Right = 12, Top = ListTop + 8, Bottom = claims ? 150 : 22, Children =
                [
                    list = new ScrollView { Top = 4, Bottom = 0 },
                ]},
                Claim = new Button("Interface", "Claim")
                {
                    Bottom = 30, Size = new(420, 104), Kind = ButtonKind.Primary, Active = claims,
                    Components = [new Breathing()],
                },
                new TitleSlab(Word("Tournament_Title")) { Top = -36 },
            ], Closed = close },
        ];
    }

    public void AddHeading(string text) => list.Content.Add(new ListHeading(text) { Left = 8, Right = 8, Top = 6 });

    public void AddRow(BoardLine line, IEnumerable<ShownPrize> prizes) =>
        list.Content.Add(new BoardRow { Left = 8, Right = 8 })
            .Show(line with { Detail = $"{line.Score:N0}", Sign = Icons.Trophy }, Icons.Trophy)
            .EndWith(new PrizeStrip(prizes));

    static Lettering Caption(string key) =>
        new(Word(key), Style.Strong with { Size = 26 }) { Left = 0, Right = 0, Height = 34 };
}
