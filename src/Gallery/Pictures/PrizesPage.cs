namespace Kerbstorm;

/// <summary>Every heap, and the prize tile in its sizes and states.</summary>
public sealed class PrizesPage : Element
{
    public PrizesPage()
    {
        var sizes = Enumerable.Range(0, Heaps.Sizes).ToList();
        ShownPrize[] prizes =
        [
            ShownPrize.Coins(1200), ShownPrize.Diamonds(20), ShownPrize.Chest(ChestType.Gold),
            ShownPrize.Cards(Rarity.Epic, 12), ShownPrize.InstantBoosters(3),
        ];
        Add(new Field());
        Add(new Column
        {
            Left = 20,
            Right = 20,
            Gap = 20,
            Children =
            [
                new Grid { RowHeight = 170, Children =
                [
                    .. sizes.Select(size => new Image(Heaps.Coins(size))),
                    .. sizes.Select(size => new Image(Heaps.Diamonds(size))),
                ]},
                new Row { Gap = 6, Children = [.. prizes.Select(prize => new PrizeTile(prize))] },
                new Row { Gap = 24, Children =
                [
                    .. Enum.GetValues<PrizeState>().Select(state => new PrizeTile(prizes[(int)state], state) { Size = new(110, 124) }),
                ]},
            ]
        });
    }

    [Pages]
    static void Define()
    {
        Gallery.Add("Pictures/Prizes", scene => scene.Add(new PrizesPage()));
        Gallery.Add("Pictures/Packs", scene => scene.Add(new Field()).Add(new Grid
        {
            Left = 20,
            Right = 20,
            Top = 40,
            RowHeight = 200,
            Columns = 3,
            Children = [.. MoneyPacks.Coins.Concat(MoneyPacks.Diamonds).Select(pack => new Image(pack))],
        }));
    }
}
