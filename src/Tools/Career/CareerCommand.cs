using System.Text.Json;

namespace Tools;

/// <summary>Plays a <see cref="Career"/> to its last day, or to the first finding.</summary>
static class CareerCommand
{
    public const string Usage =
        "career [--days 30] [--player keen|casual|poor] [--races-a-day 12] [--seed 1] [--restarts] [--purse] [--json] [--trail LINES]\n"
        + "      weeks of play without a window, from the first start on; stops at the first error, dead end or loss. A casual player\n"
        + "      races 3 times a day, a poor one never touches the controls. With --restarts the game is killed now and then,\n"
        + "      with --purse the player buys packs.";

    const string Casual = "casual", Poor = "poor";

    public static int Run(Arguments arguments)
    {
        int seed = (int)arguments.Number("seed", 1);
        int days = arguments.Whole("days", 1, 1000) ?? 30;
        string player = arguments.OneOf("player", "keen", Casual, Poor) ?? "keen";
        int races = arguments.Whole("races-a-day", 1, 100) ?? (player == Casual ? 3 : 12);
        var trail = new Trail((int)arguments.Number("trail", 40));
        using var career = new Career(seed, arguments.Has("restarts"), player == Poor, arguments.Has("purse"), trail);
        while (career.Day < days)
        {
            career.PlayDay(races);
            if (career.Finding is { } trouble)
                return Program.Fail($"{trail}\n\nSeed {seed}, day {career.Day}: {trouble}\nOn the screen, {Sight.Words}");
            Console.Error.WriteLine(Evening(career));
        }
        if (arguments.Has("trail"))
            Console.Error.WriteLine(trail);
        if (arguments.Has("json"))
            Console.WriteLine(JsonSerializer.Serialize(Figures(career)));
        else
            career.Doings.Print();
        return 0;
    }

    static int BossesBeaten => Progress.BeatenBosses.Count;
    static int Cars => GameData.AllPlayerCarData.Count(car => car.isCollected);

    static string Evening(Career career) =>
        $"Day {career.Day}: {career.Doings.RacesStarted} races, level {GameData.StreetLevel}, {Progress.Trophies} trophies, {BossesBeaten} bosses, {Cars} cars, "
        + $"{career.Doings.UpgradesBought} upgrades, {PlayerProfile.Coin} coins, {PlayerProfile.Diamond} diamonds, {career.Restarts} restarts";

    static object Figures(Career career) => new
    {
        days = career.Day,
        races = career.Doings.RacesStarted,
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
        departuresWithQuestion = career.Diary.DeparturesWithQuestion,
        departuresShortOfFee = career.Diary.DeparturesShortOfFee,
    };
}
