using static Kerbstorm.Examples;
using static Kerbstorm.MenuWords;
using static Kerbstorm.SampleCars;

namespace Kerbstorm;

/// <summary>The search for a place on the grid, and the rivals who fill the others.</summary>
sealed class QualifyPage : SampleFrame
{
    const int OwnPlace = 2;

    static readonly (string Name, string Car, int Level, int Pace)[] racers =
    [
        ("Quinith", "s_51", 7, 1), ("Sara", "s_12", 5, -1), ("Robin", "s_9", 6, 0),
        ("Fendelr", "s_44", 6, -1), ("Mialo", "s_72", 6, 1), ("Yadix", "s_5", 5, -1),
    ];

    readonly StartingGrid grid;
    readonly LeagueData league;
    readonly Element buttons, warning;
    readonly Lettering searching = new("", Style.Title with { Size = 56 }) { Bottom = 50, Width = 360, Align = Align.Left };

    public QualifyPage(string leagueId) : this(League(leagueId), new StartingGrid(VistaOf(League(leagueId)))) { }

    QualifyPage(LeagueData league, StartingGrid grid) : base(grid)
    {
        this.league = league;
        this.grid = grid;
        Back = () => { };
        (league.isBoss ? TopBar.Coins : TopBar.Diamonds).Active = false;
        buttons = new Row
        {
            Width = 672,
            Bottom = 24,
            Height = 112,
            Gap = 20,
            Active = false,
            Components = [new PopIn()],
            Children =
            [
                new Button("Interface", "Qualify_Again") { Size = new(340, 112), Icon = MenuIcons.Break, Children =
                [
                    new Chip(league.isBoss ? "2" : "3") { Caption = Word("Qualify_TriesLeft"), Top = -22, Colour = Tone.Ink },
                ]},
                new Button("Interface", "Race")
                {
                    Size = new(312, 112), Kind = ButtonKind.Primary, Money = league.isBoss ? Icons.Diamond : Icons.Coin,
                    Price = $"{league.boss?.bossRaceDiamondAmount ?? league.leagueFee}",
                },
            ]
        };
        warning = new Element
        {
            Width = 680,
            Top = 100,
            Height = 130,
            Active = false,
            Components = [new PopIn()],
            Children =
            [
                new IconButton(MenuIcons.Warning) { Left = 0, Top = 14, Kind = ButtonKind.Negative, Fill = .7f },
                new Bubble(Word("Setup_BossFaster")) { Left = 104, Top = 0, Width = 570, Tip = new(0, .45f) },
            ]
        };
        var title = new TitleSlab($"{NameOf(league)} {Texts.Find("GeneralTables", "Races")}") { Top = 0 };
        if (league.isBoss)
            title.Surface = Surface.Of(BossPoster.Crimson);
        Content = [title, searching, buttons, warning];
    }

    protected override void OnShown() => Run(Search());

    protected override void OnFrame() =>
        searching.Text = Word("Qualify_Searching") + new string('.', (int)(Time.RealNow * 10) % 3 + 1);

    IEnumerator<Wait> Search()
    {
        var own = racers[OwnPlace];
        for (float left = 2; left > 0;)
        {
            left -= Time.Delta + (2 - left) * .1f;
            var place = Dice.Pick(grid.Places);
            place.Show(own.Name, PictureOf(own.Car), isOwn: true);
            yield return (2 - left) * .1f;
            place.Clear();
        }
        grid.Places[OwnPlace].Show(own.Name, PictureOf(own.Car), ShortLevel(own.Level), isOwn: true);
        yield return grid.Places[OwnPlace].Punch(.16f, 1, swings: 3);
        foreach (var (index, racer) in racers.Index().Where(entry => entry.Index != OwnPlace))
        {
            var boss = index == 0 ? league.boss : null;
            var car = boss?.bossCar?.carSkins[0].skinSprite ?? PictureOf(racer.Car);
            grid.Places[index].Show(boss?.bossName ?? racer.Name, car, ShortLevel(racer.Level), racer.Pace);
            grid.Places[index].RollIn();
            yield return .3f;
        }
        searching.Active = false;
        buttons.Active = true;
        warning.Active = league.isBoss;
    }

    public QualifyPage WithRival()
    {
        Element[] driver =
        [
            new Image(Flags.Of("br")) { Size = new(54, 38) },
            new Label("Quinith") { Right = 20, Style = Style.Title, Shadow = Tone.Ink },
            new Chip("7", 44) { Sign = MenuIcons.LevelBadge },
            new Chip("1130", 44) { Sign = Icons.Trophy },
        ];
        Add(new Veil());
        Add(new RacerSheet(driver, Car("s_51", 4), ShortLevel(4),
            [(Booster("Turbo_Title"), Icons.Turbo), (Booster("Mine_Title"), Icons.Mine), (Booster("Shield_Title"), Icons.Shield)]));
        return this;
    }
}
