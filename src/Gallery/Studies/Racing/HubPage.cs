using static Kerbstorm.Examples;
using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>The screen between races: the car on its stage, in the world of the league. Popups are shown over it.</summary>
sealed class HubPage : SampleFrame
{
    public enum Case { FirstVisit, Usual, Collecting, Legend }

    const int LastLeague = 15;
    const float SidesTop = 258, StepSeconds = 1 / 30f;

    readonly TrophyRibbon ribbon = new() { Top = 86 };
    readonly ChestCounter races = new(ChestType.RaceChest, Icons.Race, 10) { Left = 0 };
    readonly List<RTPair> gifts;
    readonly int levelStart;
    int trophies;

    public HubPage(int trophies = 410, string carId = "s_9", Case shown = Case.Usual)
        : base(new VistaBackdrop(VistaOf(LeagueAt(trophies)), horizon: 610, scale: 1.12f))
    {
        int level = GameData.GetLevelOfRegime(trophies);
        bool isFirst = shown == Case.FirstVisit, isLegend = level > LastLeague;
        var road = isLegend ? GameData.GetLegendLevelRegimeTrophyDatas(level)[0] : GameData.GetAllRegimeTrophyDatas()[level - 1];
        gifts = road.rTPairs;
        levelStart = trophies - GameData.GetRegimeTrophyPercentage(trophies);
        Tab = MenuTab.Race;
        Content =
        [
            new Turntable(CarBodyModel.Of(GameData.GetCar(carId))) { Bottom = 322 },
            new TitleSlab(NameOf(LeagueAt(trophies))) { Top = 0 },
            ribbon,
            new Chip("Night Owls", 38) { Sign = MenuIcons.Team, Top = SidesTop - 12, Active = isLegend },
            new Column { Left = Space.Edge, Top = SidesTop, Gap = 12, Active = !isFirst, Children =
            [
                Side(Icons.Wheel, "Hub_Wheel", "!"), Side(Icons.Gift, "Hub_Daily", "!"), Side(Icons.Missions, "Tab_Missions"),
            ]},
            new Column { Right = Space.Edge, Top = SidesTop, Gap = 12, Active = !isFirst, Children =
            [
                new SideButton(Icons.Crown, Word("Vip")) { Width = 100, Surface = Surface.Vip },
                Side(Icons.Medal, "Hub_Tournament"),
                Side(Icons.Road, "Hub_Road"),
            ]},
            new Element { Width = 680, Bottom = 214, Height = 124, Children =
            [
                shown == Case.Collecting ? new GainsTray() : PlayButton(),
                races,
                new ChestCounter(ChestType.Bronze, Icons.Star, 3) { Right = 0, Count = isFirst ? 0 : 2 },
            ]},
            new Button("Interface", "Hub_DoubleCoins")
            {
                Bottom = 350, Size = new(330, 74), Icon = MenuIcons.Break, Kind = ButtonKind.Positive,
                Active = shown == Case.Collecting,
            },
            new Row { Width = 680, Bottom = 32, Gap = Space.Gap, Children = [.. isFirst ? FirstSlots() : Slots()] },
        ];
        races.Count = isFirst ? 0 : 7;
        ribbon.ShowPlayer("Robin", Flags.Of("gb"));
        float length = LevelEnd - levelStart;
        ribbon.ShowLevel(level, isLegend, [.. gifts.Select(gift => (gift.gapValue - levelStart) / length)]);
        ShowTrophies(trophies);
        FillBars(level, shown);
    }

    int LevelEnd => gifts[^1].gapValue;

    public void Gain(int won) => Run(CountTrophies(won));

    public void FinishRaces(int count) => Run(CountRaces(count));

    static LeagueData LeagueAt(int trophies) =>
        GameData.GetLeagues().NormalLeagues[Math.Min(GameData.GetLevelOfRegime(trophies), LastLeague) - 1];

    void FillBars(int level, Case shown)
    {
        TopBar.Profile.Level = $"{level}";
        Tabs[(int)MenuTab.Garage].Badge.Text = shown == Case.FirstVisit ? "" : "3";
        Tabs[(int)MenuTab.Garage].Badge.IsGood = true;
        if (shown != Case.Legend)
            return;
        TopBar.Profile.WearsCrown = true;
        TopBar.ShowsSync = true;
        TopBar.Coins.Amount = 1284500;
        TopBar.Diamonds.Amount = 2385;
    }

    void ShowTrophies(int count)
    {
        trophies = count;
        ribbon.ShowTrophies(count, levelStart, LevelEnd);
        foreach (var (mark, gift) in ribbon.Marks.Zip(gifts))
            mark.IsReached = gift.gapValue <= count;
        var next = gifts.Find(gift => gift.gapValue > count) ?? gifts[^1];
        int before = gifts.FindLast(gift => gift.gapValue < next.gapValue)?.gapValue ?? levelStart;
        ribbon.NextGift.Prize = SamplePrizes.Of(next);
        ribbon.NextGift.Value = (float)(count - before) / (next.gapValue - before);
    }

    IEnumerator<Wait> CountTrophies(int won)
    {
        Add(new Veil { Darkness = .6f });
        var gain = Add(new TrophyGain(won) { Top = 440 });
        ribbon.Lift = 1;
        yield return .35f;
        gain.PourInto(ribbon, won, won * StepSeconds);
        yield return .4f;
        ribbon.IsFilling = true;
        for (int i = 0; i < won; i++)
        {
            ShowTrophies(trophies + 1);
            yield return StepSeconds;
        }
        ribbon.IsFilling = false;
        if (gifts.FindIndex(gift => gift.gapValue == trophies) is not (>= 0 and var reached))
            yield break;
        ribbon.Marks[reached].Punch(1, .5f, swings: 2);
        Add(new Confetti());
    }

    IEnumerator<Wait> CountRaces(int count)
    {
        for (int i = 0; i < count; i++)
        {
            yield return .42f;
            races.Count++;
        }
    }

    static SideButton Side(Icon icon, string key, string badge = "") =>
        new(icon, Word(key)) { Width = 100, Badge = { Text = badge } };

    static Button PlayButton() => new("")
    {
        Size = new(328, 124),
        Kind = ButtonKind.Primary,
        Components = [new Breathing()],
        Children =
        [
            new Label("Interface", "Race")
            {
                Left = 24, Right = 24, Top = 0, Bottom = 8, Style = Style.Hero with { Size = 76 }, Colour = Tone.Ink,
            },
        ],
    };

    static string Tap(string what) => Texts.Find("MainMenuScene", $"PlayScreen_TapTo{what}");

    static ChestBay Empty() => new() { Hint = Word("Hub_EmptySlot") };

    static ChestBay[] FirstSlots() =>
    [
        new() { Look = SlotLook.Waiting, Kind = ChestType.TutorialChest, TimeText = "1 H", Hint = Tap("Unlock") },
        Empty(),
        Empty(),
        Empty(),
    ];

    static ChestBay[] Slots() =>
    [
        new() { Look = SlotLook.Ready, Kind = ChestType.Gold, Hint = Tap("Open") },
        new() { Look = SlotLook.Counting, Kind = ChestType.Silver, TimeText = "2H:41M", Price = "17" },
        new() { Look = SlotLook.Waiting, Kind = ChestType.Platinum, TimeText = "12 H", Hint = Tap("Open") },
        Empty(),
    ];
}
