using System.Text.Json;

namespace Tools;

/// <summary>Plays a <see cref="Career"/> to its last day, or to the first finding.</summary>
static class CareerCommand
{
    public const string Usage =
        "career [--days 30] [--player keen|casual|poor] [--races-a-day 12] [--hours 12,17,21] [--minutes N] [--no-breaks] [--late-bell] [--purse]\n"
        + "             [--restarts] [--seed 1] [--json] [--trail LINES]\n"
        + "      weeks of play without a window, from the first start on; stops at the first error, dead end or loss. A casual player\n"
        + "      races 3 times a day, a poor one never touches the controls. --hours are those at which they sit down, and with --minutes they\n"
        + "      play for so long each time; --hours 20 --minutes 60 is an hour an evening. --no-breaks leaves sponsor breaks alone, --late-bell\n"
        + "      opens the tournament after racing. With --purse the player buys packs, with --restarts the game is killed now and then.";

    public static int Run(Arguments arguments)
    {
        int seed = (int)arguments.Number("seed", 1);
        int days = arguments.Whole("days", 1, 1000) ?? 30;
        var trail = new Trail((int)arguments.Number("trail", 40));
        using var career = new Career(seed, Lifestyle.From(arguments), trail);
        while (career.Day < days)
        {
            career.PlayDay();
            if (career.Finding is { } trouble)
                return Program.Fail($"{trail}\n\nSeed {seed}, day {career.Day}: {trouble}\nOn the screen, {Sight.Words}");
            Console.Error.WriteLine(Evening(career));
        }
        if (arguments.Has("trail"))
            Console.Error.WriteLine(trail);
        if (arguments.Has("json"))
            Console.WriteLine(JsonSerializer.Serialize(Figures(career)));
        else
        {
            career.Doings.Print();
            foreach (var (question, times) in career.Questions.Asked)
                Console.WriteLine($"{times,7} times {question}");
        }
        return 0;
    }

    static int BossesBeaten => Progress.BeatenBosses.Count;
    static int Cars => GameData.AllPlayerCarData.Count(car => car.isCollected);

    static string Evening(Career career) =>
        $"Day {career.Day}: {career.Doings.RacesStarted} races, level {GameData.StreetLevel}, {Progress.Trophies} trophies, {BossesBeaten} bosses, {Cars} cars, "
        + $"{career.Doings.UpgradesBought} upgrades, {PlayerProfile.Coin} coins, {PlayerProfile.Diamond} diamonds, {career.Diary.QuestionsByDay[^1]} questions, {career.Restarts} restarts";

    static object Figures(Career career) => new
    {
        days = career.Day,
        races = career.Doings.RacesStarted,
        wins = PlayerProfile.FirstWinCount,
        level = GameData.StreetLevel,
        bossesBeaten = BossesBeaten,
        cars = Cars,
        upgrades = career.Doings.UpgradesBought,
        chests = career.Doings.ChestsOpened,
        restarts = career.Restarts,
        messagesSeen = career.MessagesSeen,
        dayOfLevel = career.DayOfLevel,
        dayOfLastBoss = career.Diary.DayOfLastBoss,
        coinsByDay = career.Diary.CoinsByDay,
        coinsEarnedByDay = career.Diary.CoinsEarnedByDay,
        coinsFrom = career.Diary.CoinsFrom,
        upgradesByDay = career.Diary.UpgradesByDay,
        newThingsByDay = career.Diary.NewThingsByDay,
        eveningsWithFullSlots = career.Diary.EveningsWithFullSlots,
        departures = career.Diary.Departures,
        departuresShortOfFee = career.Diary.DeparturesShortOfFee,
        questions = career.Questions.Asked,
        questionsByDay = career.Diary.QuestionsByDay,
        questionsADeparture = Math.Round((double)career.Questions.Count / career.Diary.Departures, 2),
        sponsorBreaks = career.Doings.SponsorBreaks,
        daysWithoutSponsors = career.Diary.DaysWithoutSponsors,
        impossibleMissions = career.Diary.ImpossibleMissions,
        tournaments = career.Diary.Tournaments,
        placeInCoinsByDay = career.Diary.PlaceInCoinsByDay,
    };
}
