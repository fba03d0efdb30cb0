namespace Tools;

/// <summary>Lets players of several habits live with the tables, and holds what they meet against our goals.</summary>
static class BalanceCommand
{
    public const string Usage = "balance [--players 200]   how fast players advance with these tables; run it after every change of a number";

    const int Races = 300, RacesToTheTop = 700;
    static readonly (int From, int To)[] times = [(1, 1), (2, 7), (8, 15), (16, 30), (31, 45)];
    static readonly int[] shownRaces = [1, 2, 3, 4, 6, 8, 10, 12, 15, 20, 25, 30, 40, 50, 60, 80, 100, 125, 150, 175, 200, 225, 250, 275, 300];

    public static int Run(Arguments arguments)
    {
        Host.Start();
        if (ContentRules.BrokenInTables() is { Count: > 0 } broken)
            return Program.Fail(string.Join('\n', broken));
        int players = Math.Max(1, (int)arguments.Number("players", 200)), missed = 0;

        foreach (var habit in new[] { Habit.Casual, Habit.Keen, Habit.Unlucky, Habit.Sponsored })
        {
            Console.WriteLine($"{habit.Name}\n race  hour  league       level   coins  cars  boosters  upgrades  since new  torque/rivals  ready upgrades");
            new ModelPlayer(habit, seed: 1).Play(Races, Show);

            var all = Many(habit, Races);
            int gap = all.Max(one => one.WorstGapFirstHour), still = all.Max(one => one.WorstStandstill);
            int piles = all.Max(one => one.DaysWithPile), level = all.Min(one => one.Level);
            Console.WriteLine($"{players} such players after {Races} races: level {level} to {all.Max(one => one.Level)}, cars {all.Min(one => one.CarCount)} to "
                + $"{all.Max(one => one.CarCount)}, bosses beaten {all.Average(one => one.Beaten):0.0}, liveries {all.Average(one => one.Liveries):0.0}");
            Goal(gap <= 3, $"longest wait for something new in the first hour: {gap} races (at most 3)");
            Goal(still <= 8, $"longest standstill: {still} races (at most 8)");
            Goal(piles <= all[0].Days / 20, $"evenings with more coins than a day can use: at most {piles} of {all[0].Days} (one in 20)");
            Goal(level >= 6, $"everybody advances: lowest level {level} (at least 6)\n");
        }

        var days = Many(Habit.Keen, RacesToTheTop).Select(one => one.TopLevelDay).Order().ToArray();
        Goal(days[0] >= 21 && days[^1] <= 42,
            $"a keen player reaches level 15 on day {days[0]} to {days[^1]}, half of them by day {days[days.Length / 2]} (21 to 42)");
        ShowDays(Many(Habit.Sponsored, RacesToTheTop));
        return missed == 0 ? 0 : 1;

        ModelPlayer[] Many(Habit habit, int races) => [.. Enumerable.Range(0, players).Select(seed => new ModelPlayer(habit, seed).Play(races))];

        void Goal(bool holds, string text)
        {
            Console.WriteLine((holds ? "good    " : "MISSED  ") + text);
            if (!holds)
                missed++;
        }
    }

    /// <summary>The same as a keen player's career measures, so that the two can be held against each other.</summary>
    static void ShowDays(ModelPlayer[] players)
    {
        Console.WriteLine("\nkeen, with sponsor breaks: a day  earns coins  keeps  upgrades");
        foreach (var (from, to) in times)
        {
            double Mean(Func<ModelPlayer, List<int>> days) => players.Average(player => days(player).Skip(from - 1).Take(to - from + 1).Average());
            Console.WriteLine($"                          {from,2} to {to,2}  {Mean(player => player.CoinsEarnedByDay),11:0}"
                + $"  {Mean(player => player.CoinsByDay),5:0}  {Mean(player => player.UpgradesByDay),8:0.0}");
        }
    }

    static void Show(ModelPlayer player)
    {
        if (!shownRaces.Contains(player.Races))
            return;
        Console.WriteLine($"{player.Races,5} {player.PlayHours,5:0.0}  {player.League.LeagueName,-11} {player.Level,6} {player.Coins,7} "
            + $"{player.CarCount,5} {player.BoosterCount,9} {player.Upgrades,9} {player.SinceNew,10}   "
            + $"{player.Torque,5}/{player.RivalTorque} {player.Ready.Count(),10} for {player.Ready.Sum(holding => holding.Price)}");
    }
}
