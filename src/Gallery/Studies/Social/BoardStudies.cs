using static Kerbstorm.GuideStudies;
using static Kerbstorm.MenuWords;
using static Kerbstorm.SampleCars;

namespace Kerbstorm;

/// <summary>Boards, tournament, teams and profile with sample data, for the gallery.</summary>
static class BoardStudies
{
    static readonly string[] names =
        ["Kelvita", "Quinack", "Lolora54", "Marmin", "Anzako", "Hantash", "Belfane", "Orvix", "Nomari", "Wilta",
            "Sano", "Elrox"];
    static readonly string[] teamNames =
    [
        "Ferry Row Rollers", "Lamp Oil", "Late Noodles", "Quiet Pines", "Tea at Noon", "Camp Seven", "Cider Club",
        "Night Shift", "Plough & Sons", "Tick Tock", "Echo Riders", "Last Act",
    ];
    static readonly string[] countries = ["br", "jp", "no", "de", "tr", "it", "kr", "fr", "es", "gr", "in", "nl"];

    static readonly (int Coins, int Diamonds, int Chests, ChestType Kind)[] prizes =
    [
        (50000, 100, 3, ChestType.Platinum), (35000, 75, 2, ChestType.Platinum), (25000, 50, 1, ChestType.Platinum),
        (18000, 35, 3, ChestType.Gold), (15000, 30, 2, ChestType.Gold), (12000, 25, 2, ChestType.Gold),
        (10000, 20, 1, ChestType.Gold), (8000, 15, 1, ChestType.Gold), (6000, 12, 2, ChestType.Silver),
        (5000, 10, 2, ChestType.Silver),
    ];

    [Pages]
    static void Define()
    {
        Add("RankingTrophies", () => Ranking(tab: 0, own: 6, best: 5840, Icons.Trophy, Tone.Hex(0x2FB4F0), Tone.RareDeep));
        Add("RankingCoins", () => Ranking(tab: 1, own: 148, best: 1284500, Icons.Coin, Tone.Hex(0xFF7A6A),
            Tone.Hex(0x6A2490)));
        Add("TournamentRunning", () => Tournament(own: 4, hasRung: false));
        Add("TournamentPrize", () => Tournament(own: 2, hasRung: true));
        Add("TournamentNoPrize", () => Tournament(own: 37, hasRung: true));
        Add("TeamsRanking", () => Teams(0, 560, TeamRanking()));
        Add("TeamsOwn", () => Teams(1, 430, OwnTeam()));
        Add("TeamsCreate", () => Teams(1, 470, new TeamForm(Flags.Of("gb"), PictureOf("s_1"), PictureOf("s_23"), 50000)));
    }

    static BoardLine Player(int rank, int own, int best) => new(rank,
        Flags.Of(rank == own ? "gb" : countries[(rank - 1) % 12]),
        rank == own ? "Juniper" : names[(rank - 1) % 12], Level(15 - (int)Math.Log2(rank) / 2),
        (int)(best * Math.Pow(rank, -.21)))
    { IsOwn = rank == own };

    static SampleFrame Ranking(int tab, int own, int best, Picture sign, SKColor light, SKColor deep)
    {
        var board = new PlayerBoard { Tabs = { Chosen = tab } };
        board.Show([.. Ranks(1)], own > 10 ? [.. Ranks(own - 1)] : [], sign);
        return new(Grandstand.Floodlit(light, deep)) { Tab = MenuTab.Ranking, Content = [board] };

        IEnumerable<BoardLine> Ranks(int first) => Enumerable.Range(first, 10).Select(rank => Player(rank, own, best));
    }

    static Element Tournament(int own, bool hasRung)
    {
        var panel = new TournamentPanel($"{own}", PrizeOf(own), hasRung, () => { });
        panel.TimeLeft.Text = hasRung ? Texts.Find("GeneralTables", "Finished") : "7H:42M:18S";
        panel.AddHeading(Word("Ranking_Top"));
        for (int rank = 1; rank <= 10; rank++)
            panel.AddRow(Player(rank, own, 640), PrizeOf(rank));
        if (own > 10)
        {
            panel.AddHeading(Word("Ranking_Around"));
            for (int rank = own - 4; rank < own + 6; rank++)
                panel.AddRow(Player(rank, own, 640), []);
        }
        return new Element { Children = [new Field(), panel] };
    }

    static ShownPrize[] PrizeOf(int rank)
    {
        if (rank > prizes.Length)
            return [];
        var prize = prizes[rank - 1];
        return [ShownPrize.Coins(prize.Coins), ShownPrize.Diamonds(prize.Diamonds),
            ShownPrize.Chest(prize.Kind, prize.Chests)];
    }

    static SampleFrame Teams(int tab, float foot, Element page) => new(Grandstand.PitLane(foot, bunting: tab != 0))
    {
        Tab = MenuTab.Teams,
        Content = [new TeamTabs(tab, page)],
        TopBar = { Settings = { Active = false } },
    };

    static BoardLine Team(int rank) => new(rank, Flags.Of(countries[(rank + 4) % 12]), teamNames[rank - 1],
        $"{49 - rank * 3}/50", (int)(61480 * Math.Pow(rank, -.4)))
    { Sign = MenuIcons.Team };

    static TeamBoard TeamRanking()
    {
        var board = new TeamBoard();
        board.Show([.. Enumerable.Range(1, 12).Select(Team)]);
        return board;
    }

    static TeamHome OwnTeam() => new(Team(5) with { Flag = Flags.Of("gb") },
        "Racing stops for tea. Nothing else does. New drivers bring the biscuits.",
    [
        .. Enumerable.Range(1, 12).Select(number => Player(number, own: 1, 2460) with
        {
            Rank = 0, IsOwn = false, Detail = number <= 2 ? "Admin" : "", Sign = Icons.Crown,
        }),
    ], isAdmin: true);
}
